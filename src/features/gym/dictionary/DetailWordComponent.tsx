/*
 * Shows a dictionary entry, with clips, the word itself and a footer for practice. An entry that
 * the server knows is first fetched by its id, and any other is shown as it was given. `Practice`
 * is mounted only once there is data, and holds the state through which the footer passes speech
 * results to the word card.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { TapShield, TouchShield } from '#/components/TapShield';
import { FooterButton } from '#/features/gym/word-card/FooterButton';
import { Loading } from '#/features/gym/word-card/Loading';
import type { DictionaryWord } from '#/features/gym/word-card/records';
import { Words } from '#/features/gym/word-card/Words';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useRequest } from '#/store/use-request';
import { ratioH } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ExampleClips } from './ExampleClips';
import type { DictionaryEntry } from './records';
import { translateText } from './requests';

/** Whether the server has details of the word. It has none for a word from the translation service. */
const hasDetail = ({ id }: DictionaryEntry) => id >= 0;

/** The full entry of one word. Each word that the learner picks gets a new component. */
export function DetailWordComponent({ word }: { word: DictionaryEntry }) {
  // An id of -1 makes the entry itself the data, so nothing is loaded. An id of 0 or more starts
  // with undefined, which shows the loader until the request ends.
  const [data, setData] = useState<DictionaryWord | undefined>(hasDetail(word) ? undefined : word);
  const [isFailed, setFailed] = useState(false);
  const [fetchWord] = useRequest(translateText);

  const load = () =>
    fetchWord({
      data: { id: word.id },
      // The picked word comes first in the object, so a `word` in the server's record replaces it.
      onSuccess: (record) => setData({ word: word.word, ...record }),
      onFail: () => setFailed(true),
    });
  // Lets the effect call the latest `load` without depending on it. As `load` is new on each
  // render, listing it would repeat the request each time.
  const begin = useEffectEvent(load);
  useEffect(() => {
    if (hasDetail(word)) begin();
  }, [word]);

  // The extra space at the bottom is there only until the data arrives, for the loader or the
  // failure message.
  return (
    <View style={[styles.place, !data && styles.aboveTabs]}>
      <ScreenContent
        isLoading={!data && !isFailed}
        isFailed={isFailed}
        onReload={() => {
          // Must be cleared for the retry, because the loader is shown only while there is neither
          // data nor a failure.
          setFailed(false);
          load();
        }}
        // The search bar above already has a back button.
        hasWayOut={false}
        waiting={<Loading />}
      >
        {data && <Practice data={data} />}
      </ScreenContent>
      <TapShield />
    </View>
  );
}

function Practice({ data }: { data: DictionaryWord }) {
  // Set by the footer and read by `Words`, which is why it is kept here in their common parent.
  const [wordsResult, setWordsResult] = useState<SpeechCheckResult>();
  const [isShow, setShow] = useState(true);
  // While the footer has this set, a shield is drawn after the clips and the word but before the
  // footer, so the footer stays on top of it.
  const [disableAction, setDisableAction] = useState(false);

  return (
    <>
      <ExampleClips clips={data.list_videos} />
      <View style={styles.place}>
        <Words words={{ data }} wordsResult={wordsResult} isShow={isShow} setShow={setShow} />
      </View>
      {disableAction && <TouchShield />}
      <View style={styles.footer}>
        <FooterButton
          data={data}
          idWord={data.id}
          setWords={setWordsResult}
          setShow={setShow}
          setDisableAction={setDisableAction}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  aboveTabs: { paddingBottom: CommonSize.bottomTabHeight },
  footer: { position: 'absolute', left: 0, right: 0, bottom: ratioH(120) },
});
