global using BodyDNAType = ZParam3.ZParamData_Ziv.BodyDNAType;
global using FaceDNAType = ZParam3.ZParamData_Ziv.FaceDNAType;
global using MakeupDNAType = ZParam3.ZParamData_Ziv.MakeupDNAType;
