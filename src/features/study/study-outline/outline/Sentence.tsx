/*
 * Shows one sentence as a row with two separate press targets, the sentence itself and a bookmark.
 * Whether the meaning is visible is local state, whereas the done and saved marks come from the
 * outline. The bookmark therefore changes only when the parent passes in an updated sentence.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { DoneMark } from '../DoneMark';
import type { OutlineTaskDetail } from '../records';
import { MARGIN } from './look';

interface Props {
  sentence: OutlineTaskDetail;
  onHear: () => void;
  onSave: () => void;
}

/**
 * A sentence of the lesson. Pressing it plays the sentence and reveals its meaning, which then stays
 * visible.
 */
export function Sentence({ sentence, onHear, onSave }: Props) {
  // `is_saved` has three cases: `undefined` shows no bookmark, `false` a grey one and `true` a
  // filled yellow one.
  const { sentence_en, sentence_vi, is_done, is_saved } = sentence;
  const [isOpen, setOpen] = useState(false);

  // Nothing sets `isOpen` back to false, so another press only plays the sentence again.
  function open() {
    setOpen(true);
    onHear();
  }

  return (
    <View style={styles.row}>
      <Pressable expanded={isOpen} activeOpacity={0.6} style={styles.sentence} onPress={open}>
        <View style={styles.bullet} />
        <View style={styles.texts}>
          <Text size={16} weight="medium" style={styles.english}>
            {sentence_en}
          </Text>
          {isOpen && !!sentence_vi && (
            <Text size={14} style={styles.meaning}>
              {sentence_vi}
            </Text>
          )}
        </View>
        <View style={styles.mark}>{is_done && <DoneMark size={MARK} />}</View>
      </Pressable>
      {is_saved !== undefined && (
        <Pressable label="Lưu câu" selected={is_saved} style={styles.save} onPress={onSave}>
          <Icon
            name="bookmark"
            size={ratioW(22)}
            color={is_saved ? CommonColors.yellow5 : CommonColors.gray11}
            filled={is_saved}
          />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The height of a line of English text. The bullet and the done mark are aligned to it, so they
 * stay beside the first line when a sentence wraps.
 */
const LINE = ratioW(24);
const MARK = ratioW(20);
const BULLET = ratioW(6);

/**
 * Before scaling, the bullet's top margin is (24 - 6) / 2 = 9, which centres it on the first line.
 * The bookmark is centred there too: 17 + 22 / 2 = 28 equals 16 + 24 / 2. The box of the done mark
 * keeps its width when empty, so the text doesn't wrap differently once a sentence is done.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  sentence: { flex: 1, flexDirection: 'row', gap: ratioW(10), padding: MARGIN },
  bullet: {
    width: BULLET,
    height: BULLET,
    marginTop: (LINE - BULLET) / 2,
    borderRadius: BULLET / 2,
    backgroundColor: CommonColors.jade_green,
  },
  texts: { flex: 1, gap: ratioW(2) },
  english: { lineHeight: LINE },
  meaning: { lineHeight: ratioW(20), color: CommonColors.text8 },
  mark: { width: MARK, height: LINE, justifyContent: 'center' },
  save: { padding: MARGIN, paddingTop: ratioW(17), paddingLeft: ratioW(4), marginLeft: ratioW(-8) },
});
