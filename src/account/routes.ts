import type {ProfileSection} from '../core/profile';
import {route} from '../core/routes';

/** The ways into the app, for guests. */
export const signInRoutes = {
  SignInScreen: route({screen: () => require('./SignInScreen').SignInScreen, header: 'shared'}),
  twosteupfactor: route({screen: () => require('./TwoStepFactor').TwoStepFactor, header: {look: 'white', title: ''}}),
  OTPSignUpScreen: route({screen: () => require('./OTPSignUpScreen').OTPSignUpScreen, header: 'shared'}),
  OTPScreen: route({screen: () => require('./OTPScreen').OTPScreen, header: {look: 'white', title: ''}}),
  SignUpScreen: route({screen: () => require('./SignUpScreen').SignUpScreen, header: 'shared'}),
};

const section = (name: ProfileSection) => route({screen: () => require('./SectionScreen').sectionScreen(name), header: 'shared', who: 'member'});

export const profileRoutes = {
  MyProfile: route({screen: () => require('./MyProfileScreen').MyProfileScreen, header: 'shared', who: 'member'}),
  MyBasicInfo: section('basic'),
  MyPersonalInfo: section('personal'),
  MyDocument: section('document'),
  MyAddressInfo: section('address'),
  MyNomineeInfo: section('nominee'),
  MyAdditionalInfo: section('additional'),
};

export const settingsRoutes = {
  SettingsComponent: route({screen: () => require('./SettingsScreen').SettingsScreen, header: 'shared', who: 'member'}),
  MyLocationHistory: route({screen: () => require('./MyLocationHistory').MyLocationHistory, header: 'shared', who: 'member'}),
  ChangePassword: route({screen: () => require('./ChangePassword').ChangePassword, header: 'shared', who: 'member'}),
  SettingsPermissionScreen: route({screen: () => require('./SwitchScreen').SettingsPermissionScreen, header: 'shared', who: 'member'}),
  SettingsNotificationScreen: route({screen: () => require('./SwitchScreen').SettingsNotificationScreen, header: 'shared', who: 'member'}),
  FaceDetection: route({screen: () => require('./FaceDetection').FaceDetection, header: 'none', who: 'member'}),
};

export const loginRoutes = {Signin: route({screen: () => require('./LoginScreen').LoginScreen, header: {look: 'plain', title: 'Signin'}})};
