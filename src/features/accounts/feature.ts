/*
 * Gathers what the accounts feature gives the app into one object: its reducer under the key
 * `user`, its saga and its overlays.
 */
import type { Feature } from '#/services/feature';

import { ModalLogout } from './components/ModalLogout';
import { PopupLogin } from './components/PopupLogin';
import { PopupNoAccount } from './components/PopupNoAccount';
import { PopupRegister } from './components/PopupRegister';
import { userReducer } from './store/slice';
import { userSaga } from './store/worker';

export const accounts: Feature = {
  slices: { user: userReducer },
  worker: userSaga,
  overlays: [PopupLogin, PopupRegister, ModalLogout, PopupNoAccount],
};
