import { settings } from '#/constants/settings';

/** A web page doesn't come from a store. */
export const hasStore = false;
export const isReviewAvailable = async () => false;
export const openReviewPage = async () => false;
export const startReview = async () => {};
export const appPage = () => settings.DOWNLOAD_LINK;
