import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isIphoneX, ratioW } from '#/theme/scale';

import { ButtonSuggest } from './frame/ButtonSuggest';
import type { VoiceChat } from './types';

export const RECORD_ROW_HEIGHT = ratioW(isIphoneX() ? 120 : 110);

interface Props {
  chat: VoiceChat;
  onHint?: () => void;
  /** Shows the hint button as a round icon instead of text. */
  isCompact?: boolean;
  right?: ReactNode;
  /** The record button. */
  children: ReactNode;
}

/** The record button, with the hint button on its left while there is a hint. */
export function RecordRow({ chat, onHint, isCompact = false, right, children }: Props) {
  return (
    <View style={styles.row}>
      {children}
      {chat.hint && onHint && (
        <View style={[styles.side, { left: ratioW(isCompact ? 73 : 36) }]}>
          <ButtonSuggest
            isSuggested={chat.hint.isShown}
            isButtonType={isCompact}
            onPress={onHint}
          />
        </View>
      )}
      {right && <View style={[styles.side, { right: ratioW(73) }]}>{right}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: RECORD_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  side: { position: 'absolute' },
});
