// Item categories are named all over the client, so they need no prefix anywhere.
global using static ZParam3.ZParamData_Ziv._ID_XRL_Action_ID;
global using static ZParam3.ZParamData_Ziv.EquipmentSubGrade;
global using static ZParam3.ZParamData_Ziv.ItemMainCategory;
global using static ZParam3.ZParamData_Ziv.ItemMiddleCategory;
global using static ZParam3.ZParamData_Ziv.ItemSubCategory;
global using EquipmentSubGrade = ZParam3.ZParamData_Ziv.EquipmentSubGrade;
global using ItemGrade = ZParam3.ZParamData_Ziv.ItemGrade;
global using ItemMainCategory = ZParam3.ZParamData_Ziv.ItemMainCategory;
global using ItemMiddleCategory = ZParam3.ZParamData_Ziv.ItemMiddleCategory;
global using ItemSubCategory = ZParam3.ZParamData_Ziv.ItemSubCategory;
global using SocketType = ZParam3.ZParamData_Ziv.SocketType;
