export const agents = {} satisfies Partial<ReactNavigation.RootParamList>;
