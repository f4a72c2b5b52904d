import { useEffect } from 'react';
import { View } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { setRoot } from '#/services/navigation';

import { openWaitingLink } from '../links';

/** The first route of every run: it finds out which real screen comes first. */
export default function SplashScreen() {
  useEffect(() => {
    setRoot(SCREEN_NAME.START_SCREEN);
    openWaitingLink();
  }, []);
  return <View />;
}
