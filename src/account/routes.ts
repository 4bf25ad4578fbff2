import {route} from '../core/routes';

/** The ways into the app, for guests. */
export const signInRoutes = {
  SignInScreen: route({screen: () => require('./SignInScreen').SignInScreen, header: 'shared'}),
  twosteupfactor: route({screen: () => require('./TwoStepFactor').TwoStepFactor, header: {look: 'white', title: ''}}),
  OTPSignUpScreen: route({screen: () => require('./OTPSignUpScreen').OTPSignUpScreen, header: 'shared'}),
  OTPScreen: route({screen: () => require('./OTPScreen').OTPScreen, header: {look: 'white', title: ''}}),
  SignUpScreen: route({screen: () => require('./SignUpScreen').SignUpScreen, header: 'shared'}),
};
