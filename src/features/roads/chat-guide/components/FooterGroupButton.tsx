import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { openLearnHome, replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { ChatGuideAction, ClosingButton } from '../messages';

function leave({ direct_type, lesson_id }: ClosingButton) {
  switch (direct_type) {
    case 'EXIT':
      return openLearnHome();
    case 'COMMUNICATE_LESSON_LEARN':
    case 'COMMUNICATE_LESSON_PRODUCE':
      return replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isCountScore: false });
  }
}

/** The buttons at the end of the chat. They open a lesson or lead home. */
export function FooterGroupButton({ action }: { action: ChatGuideAction }) {
  const { paddingBottom } = useSafeAreaPadding();
  const { buttons = [], button_text } = action.data ?? {};

  return (
    <View style={[styles.row, { paddingBottom: paddingBottom + ratioW(24) }]}>
      {action.type === 'EXIT_FLOW' ? (
        <GlobalButton
          isLinear
          text={button_text}
          containerStyle={styles.single}
          onPress={openLearnHome}
        />
      ) : (
        buttons.map((button, index) => {
          const isLinear = index % 2 === 1;
          return (
            <GlobalButton
              key={index}
              isLinear={isLinear}
              text={button.text}
              numberOfLines={1}
              adjustsFontSizeToFit
              containerStyle={[styles.button, !isLinear && styles.plain]}
              wrapBtn={styles.face}
              textStyle={!isLinear && styles.plainText}
              onPress={() => leave(button)}
            />
          );
        })
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    gap: ratioW(8),
    paddingHorizontal: ratioW(24),
  },
  single: { width: ratioW(300) },
  button: { flexShrink: 1, width: ratioW(157) },
  // A small padding leaves more room for the text of narrow buttons.
  face: { paddingHorizontal: ratioW(8) },
  plain: { backgroundColor: CommonColors.bg1 },
  plainText: { color: CommonColors.text6 },
});
