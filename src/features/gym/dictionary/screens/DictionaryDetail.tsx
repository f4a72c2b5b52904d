import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { popupCompleteMissionRef } from '#/components/overlay-refs';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { takeTurn } from '#/components/windows/turns';
import { Loading } from '#/features/gym/word-card/Loading';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { StandsStill } from '#/hooks/timers';
import { popToTop } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { DetailWordComponent } from '../DetailWordComponent';
import type { DictionaryEntry } from '../records';
import { noteLookup, requestHistory } from '../requests';
import { SearchComponent } from '../search/SearchComponent';
import { SearchContent } from '../search/SearchContent';
import { unlessRefused, useDictionarySearch } from '../search/use-dictionary-search';

/** Milliseconds from showing the word to the praise for the completed mission. */
const PRAISE_AFTER = 1000;

/**
 * If a mission of the road has sent the learner here to look up a word, praises them for completing it. The
 * praise waits while they are searching for another word.
 */
function useLookupMission(isLooking: boolean) {
  const isFocused = useIsFocused();
  const store = useStore<RootState>();

  useEffect(() => {
    const { externalMissionLearnfeed } = store.getState();
    const isDue = externalMissionLearnfeed.isExternalMissionWordLookupLearnfeed;
    if (!isFocused || isLooking || !isDue) return undefined;
    const praise = () =>
      popupCompleteMissionRef.current?.onShow({ missionName: 'Tra từ', typeName: 'TRA_TU' });
    let callOff = () => {};
    const timer = setTimeout(() => {
      callOff = takeTurn(praise);
    }, PRAISE_AFTER);
    return () => {
      clearTimeout(timer);
      callOff();
    };
  }, [isFocused, isLooking, store]);
}

/** The full entry of one word, below a search field for the next one. */
function DictionaryDetail({ word: opened }: { word?: DictionaryEntry }) {
  const paddingTop = useNavPadding();
  const dictionary = useDictionarySearch();
  const { text, search, setText } = dictionary;
  /** `turn` goes up with each pick, so that picking the same word again reloads it. */
  const [shown, setShown] = useState({ word: opened, turn: 0 });
  const [isLooking, setLooking] = useState(false);
  const [history, setHistory] = useState<DictionaryEntry[]>([]);
  const [sendHistory] = useRequest(requestHistory);
  const [sendLookup] = useRequest(noteLookup);
  const covered = useOutOfSight(isLooking);
  const isStill = use(StandsStill) || isLooking;
  useLookupMission(isLooking);

  const begin = useEffectEvent(() => {
    if (opened?.word) sendLookup({ data: opened.word, onFail: unlessRefused() });
  });
  useEffect(() => begin(), []);

  function startLooking() {
    setLooking(true);
    sendHistory({ onSuccess: (found) => setHistory(found?.history_words ?? []) });
  }

  // Closes the results. Isn't called when the field loses the focus: in browsers, a press on a result takes
  // the focus first, and the result would be gone before the press counts.
  function stopLooking() {
    setLooking(false);
    Keyboard.dismiss();
  }

  function pick(word: DictionaryEntry) {
    setShown({ word, turn: shown.turn + 1 });
    setText('');
    stopLooking();
  }

  function submit() {
    stopLooking();
    if (!text) return;
    dictionary.submit(({ list_vocabulary: [word] = [] }) => {
      if (!word) return;
      // If the learner has picked another word meanwhile, that one stays.
      setShown((now) => (now === shown ? { word, turn: now.turn + 1 } : now));
      if (word.id >= 0) setText('');
    });
  }

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <SearchComponent
        text={text}
        isFocusedFirst={false}
        onLeave={popToTop}
        onFocus={startLooking}
        onSubmit={submit}
        onChangeText={(typed) => {
          setText(typed);
          if (typed) search(typed);
        }}
      />
      <View style={styles.content}>
        <View {...covered} style={styles.word}>
          {shown.word ? (
            <StandsStill value={isStill}>
              <DetailWordComponent key={shown.turn} word={shown.word} />
            </StandsStill>
          ) : (
            <View style={styles.noWord}>
              <ScreenContent isEmpty emptyText="Bạn muốn tra từ nào?" hasWayOut={false} />
            </View>
          )}
          {dictionary.isSubmitting && <Loading />}
        </View>
        {isLooking && (
          <SearchContent
            search={dictionary}
            history={history}
            onPick={pick}
            onClose={stopLooking}
          />
        )}
      </View>
    </View>
  );
}

export default screen('DICTIONARY_DETAIL_SCREEN', DictionaryDetail);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flex: 1, marginTop: ratioW(10) },
  word: { flex: 1 },
  noWord: { flex: 1, paddingBottom: CommonSize.bottomTabHeight },
});
