export const SplashScreen = () => null;
