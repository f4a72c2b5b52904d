import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { studyName } from '#/features/study/watching';
import { monitoring } from '#/services/monitoring';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

const LOADING = studyName('_loading_image_content');
const ABOUT = { service: DD_RUM_SERVICE.IMAGE, interaction_flow: LOADING, source: 'api' };

/** A picture in the chat. Monitoring hears how long the learner waits for it. */
export function WatchedPicture({ uri }: { uri?: string }) {
  // Through state: in a step that is drawn ahead, the picture may come before the wait begins.
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  useEffect(() => monitoring.startAction(LOADING, ABOUT), []);
  useEffect(() => {
    if (outcome === 'loaded') monitoring.stopAction(LOADING, ABOUT);
    if (outcome === 'failed') monitoring.addError(LOADING, { ...ABOUT, message: 'image_error' });
  }, [outcome]);

  return (
    <GlobalImage
      source={{ uri }}
      alt=""
      contentFit="contain"
      style={styles.picture}
      onLoad={() => setOutcome('loaded')}
      onError={() => setOutcome('failed')}
    />
  );
}

const styles = StyleSheet.create({
  picture: {
    width: CommonSize.srcWidth - ratioW(88),
    height: ratioW(171),
    borderRadius: ratioW(16),
  },
});
