import { useRoute } from '@react-navigation/native';
import { useEffect, type ComponentType } from 'react';

import { openLearnHome } from '#/services/navigation';

/**
 * For a screen that lives on what the one before hands over, which it gets as its props. Opened by
 * its bare name, as a campaign may, it leads home.
 */
export const withParams = <Params extends object>(Screen: ComponentType<Params>) =>
  function GivenScreen() {
    const { params } = useRoute() as { params?: Params };
    const isMissing = !params;

    useEffect(() => {
      if (isMissing) openLearnHome();
    }, [isMissing]);

    return params ? <Screen {...params} /> : null;
  };
