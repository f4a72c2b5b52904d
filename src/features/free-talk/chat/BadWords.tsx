/*
 * Shows words as tags and says the one that is tapped. `useSayWord` takes the word's own
 * recording, or else an address it got earlier, or else asks the server for one and keeps it. It
 * also remembers the last word tapped, so that a late reply can't interrupt a newer choice.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import type { BadWord } from '#/features/study-requests/conversation';
import { pauseAudio, playAudio } from '#/media/global-audio';
import { audioSequenceRef } from '#/media/players/GlobalAudioSequencePlayer';
import { getTextToSpeech } from '#/store/app-requests/actions';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { TalkRow } from './TalkRow';

/** Says a word. One without a recording of its own is spoken by the server, once. */
function useSayWord() {
  const [textToSpeech] = useRequest(getTextToSpeech);
  // Lasts as long as the component. Only successful replies are kept, so a word that failed is
  // requested again at the next tap.
  const spoken = useRef(new Map<string, string>());
  const wanted = useRef<string>(undefined);

  return ({ word = '', audio }: BadWord) => {
    // The bot may still be at its last sentence.
    audioSequenceRef.current?.onPaused();
    // Set even for a word with a known recording, so that this tap, too, overrides a reply that is
    // still on its way.
    wanted.current = word;
    const known = audio || spoken.current.get(word);
    if (known) return playAudio({ uri: known });

    // Silences the previous word while the server prepares this one.
    pauseAudio();
    textToSpeech({
      data: { text: word },
      onSuccess({ data }) {
        const uri = data?.audio_url;
        // A reply without an address counts as a failure and isn't kept.
        if (!uri) return showFailure({});
        spoken.current.set(word, uri);
        // If the learner taps A and then B, the reply for A is stored but not played. A later tap
        // on A then needs no request.
        if (wanted.current === word) playAudio({ uri });
      },
      onFail: showFailure,
    });
  };
}

/** The words that were said badly. A tap lets the learner hear one. */
export function BadWords({ words }: { words: BadWord[] }) {
  // Called once for the whole row, so that all tags share the stored addresses and the last word
  // tapped.
  const say = useSayWord();

  return (
    <TalkRow side="tutor">
      <View style={styles.tags}>
        {words.map((bad, index) => (
          <Pressable key={index} activeOpacity={0.7} style={styles.tag} onPress={() => say(bad)}>
            <Icon name="volume" size={ratioW(16)} color={CommonColors.red1} />
            <Text size={15} weight="semibold" style={styles.word}>
              {capitalizeFirstLetter(bad.word)}
            </Text>
          </Pressable>
        ))}
      </View>
    </TalkRow>
  );
}

const styles = StyleSheet.create({
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(14),
    borderWidth: 1,
    borderRadius: ratioW(20),
    borderColor: CommonColors.red9,
    backgroundColor: CommonColors.red2,
  },
  word: { color: CommonColors.red1 },
});
