import { globalLoadingWithRef } from '../overlay-refs';

/** The app-wide loader keeps no count: one `hideLoading` ends it, however often it was asked for. */
export const showLoading = () => globalLoadingWithRef.current?.handleChangeLoading(true);
export const hideLoading = () => globalLoadingWithRef.current?.handleChangeLoading(false);
