import type {ProfileSection} from '../core/member/profile';
import {route} from '../core/routes/routes';

/** The ways into the app, for guests. */
export const signInRoutes = {
  SignInScreen: route({screen: () => require('./SignInScreen').SignInScreen}),
  twosteupfactor: route({screen: () => require('./TwoStepFactor').TwoStepFactor, header: {look: 'white', title: ''}}),
  OTPSignUpScreen: route({screen: () => require('./OTPSignUpScreen').OTPSignUpScreen}),
  OTPScreen: route({screen: () => require('./OTPScreen').OTPScreen, header: {look: 'white', title: ''}}),
  SignUpScreen: route({screen: () => require('./SignUpScreen').SignUpScreen}),
};

const section = (name: ProfileSection) => route({screen: () => require('./SectionScreen').sectionScreen(name), who: 'member'});

export const profileRoutes = {
  MyProfile: route({screen: () => require('./MyProfileScreen').MyProfileScreen, who: 'member'}),
  MyBasicInfo: section('basic'),
  MyPersonalInfo: section('personal'),
  MyDocument: section('document'),
  MyAddressInfo: section('address'),
  MyNomineeInfo: section('nominee'),
  MyAdditionalInfo: section('additional'),
};

export const settingsRoutes = {
  SettingsComponent: route({screen: () => require('./SettingsScreen').SettingsScreen, who: 'member'}),
  MyLocationHistory: route({screen: () => require('./MyLocationHistory').MyLocationHistory, who: 'member'}),
  ChangePassword: route({screen: () => require('./ChangePassword').ChangePassword, who: 'member'}),
  SettingsPermissionScreen: route({screen: () => require('./SwitchScreen').SettingsPermissionScreen, who: 'member'}),
  SettingsNotificationScreen: route({screen: () => require('./SwitchScreen').SettingsNotificationScreen, who: 'member'}),
  FaceDetection: route({screen: () => require('./FaceDetection').FaceDetection, header: 'none', who: 'member'}),
};

export const loginRoutes = {
  Signin: route({screen: () => require('./SigninPlaceholder').SigninPlaceholder, header: {look: 'plain', title: 'Signin'}}),
};
