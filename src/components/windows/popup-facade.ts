import { modalLogout, registerRef, smallToastRef } from '../overlay-refs';

/** Functions that show app-wide popups and toasts. Callers don't have to know the handles behind them. */

export const handleShowPopupRegister = (type?: string, toScreen?: string, params?: object) =>
  registerRef.current?.onShow(type, toScreen, params);

export const handleShowPopupRegisterWithTitle = (title?: string, description?: string) =>
  registerRef.current?.onShowTitle(title, description);

export const handleShowModalLogout = (message?: string) => modalLogout.current?.onShow(message);

export const handleReportSuccess = () =>
  smallToastRef.current?.handleShow(
    'Cảm ơn bạn! Chúng mình sẽ khắc phục trong thời gian sớm nhất :D',
  );
