export const qelm = {} satisfies Partial<ReactNavigation.RootParamList>;
