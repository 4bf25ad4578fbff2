export const doctor = {} satisfies Partial<ReactNavigation.RootParamList>;
