export const blood = {} satisfies Partial<ReactNavigation.RootParamList>;
