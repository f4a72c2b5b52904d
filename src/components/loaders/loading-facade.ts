import { globalLoadingWithRef } from '../overlay-refs';

/** Shows the app-wide loader. It keeps no count: one `hideLoading` hides it, however often it was shown. */
export const showLoading = () => globalLoadingWithRef.current?.handleChangeLoading(true);
export const hideLoading = () => globalLoadingWithRef.current?.handleChangeLoading(false);
