[assembly: ZV.Engine.StockComponents]
