/*
 * Describes the accounts feature to the app: its part of the store, its popups and its screens.
 * The reducer is imported directly, while popups and screens are functions around `import()`, so
 * their modules load only when such a function is called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { userReducer } from './store/slice';

export const accounts: Feature = {
  slices: { user: userReducer },
  popups: () => import('./Popups'),
  lastingPopups: () => import('./components/ModalLogout'),
  screens: {
    // The keys are the same constants that callers pass to `navigate`, as `PopupRegister` does.
    [SCREEN_NAME.LOGIN_SCREEN]: () => import('./screens/LoginScreen'),
    [SCREEN_NAME.REGISTER_SCREEN]: () => import('./screens/RegisterScreen'),
    [SCREEN_NAME.CONFIRM_OTP_SCREEN]: () => import('./screens/ConfirmOTPScreen'),
    [SCREEN_NAME.CONFIRM_OTP_EMAIL_SCREEN]: () => import('./screens/ConfirmOTPEmailScreen'),
    [SCREEN_NAME.UPDATE_PASSWORD_SCREEN]: () => import('./screens/UpdatePasswordScreen'),
    [SCREEN_NAME.SEARCH_PHONE_SCREEN]: () => import('./screens/SearchPhoneScreen'),
    [SCREEN_NAME.FORGOT_PASSWORD_SCREEN]: () => import('./screens/FogotPasswordScreen'),
  },
};
