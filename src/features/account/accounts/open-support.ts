import { Linking } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { settings } from '#/constants/settings';

/** Opens the help page in the browser. */
export const openSupport = () => Linking.openURL(settings.SUPPORT_LINK).catch(() => showError());
