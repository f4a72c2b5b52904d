import { Linking } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { settings } from '#/constants/settings';

/** The help page, outside the app. */
export const openSupport = () => Linking.openURL(settings.SUPPORT_LINK).catch(() => showError());
