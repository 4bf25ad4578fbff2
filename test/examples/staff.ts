export const staff = {} satisfies Partial<ReactNavigation.RootParamList>;
