import { useRef, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import {
  YellowInfoToast,
  type YellowInfoToastHandle,
} from '#/features/films/videos/YellowInfoToast';
import { Sub } from '#/media/subtitle-cards/Sub';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props extends ComponentProps<typeof Sub> {
  isPaused: boolean;
}

/** How long a notice is shown, in milliseconds. */
const NOTICE = 3000;
/** A text with more characters than this is set smaller, so that it fits on its card. */
const ROOM = 70;

const large = (text = '') => [styles.line, text.length > ROOM && styles.long];

/** The lines of a film as cards, in English, Vietnamese or both. The English words can be looked up. */
export function SubtitleCards({ isPaused, ...film }: Props) {
  const { typeSub, videoRef } = film;
  const toast = useRef<YellowInfoToastHandle>(null);
  const isHeld = useRef(false);

  /** Pauses the film while a word is looked up, and resumes it if it was playing. */
  function changePause(isLookingUp: boolean) {
    if (isLookingUp ? isPaused : !isHeld.current) return;
    isHeld.current = isLookingUp;
    videoRef.current?.changePause(isLookingUp);
  }

  return (
    <View>
      <Sub
        {...film}
        height={typeSub === SUBS.ALL ? ratioW(237) : ratioW(149)}
        renderLine={({ script_en, script_vi }) => (
          <>
            {typeSub !== SUBS.VIE && (
              <LookupText
                alignTextCenter
                singleTextStyle={large(script_en)}
                changePause={changePause}
                onError={(message) => toast.current?.show(message, NOTICE)}
              >
                {script_en}
              </LookupText>
            )}
            {(typeSub === SUBS.VIE || typeSub === SUBS.ALL) && (
              <Text style={typeSub === SUBS.VIE ? large(script_vi) : styles.meaning}>
                {script_vi}
              </Text>
            )}
          </>
        )}
      />
      <YellowInfoToast ref={toast} offset={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    ...Fonts.BeVietnamProMedium,
    fontSize: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  long: { fontSize: ratioW(18) },
  meaning: { fontSize: ratioW(16), textAlign: 'center', color: CommonColors.gray8 },
});
