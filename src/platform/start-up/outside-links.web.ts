import type { onOutsideLink as onPhoneLink } from './outside-links';

/** In browsers, the only link is the page's own address. */
export const onOutsideLink: typeof onPhoneLink = (listener) => {
  listener(window.location.href);
  return () => {};
};
