export const dealers = {QelmVendorOrderDetails: {orderid: 49}} satisfies Partial<ReactNavigation.RootParamList>;
