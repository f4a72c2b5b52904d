import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { SPEED } from '#/constants/media';
import { AnimatedIconNext } from '#/features/films/dubbing/buttons/AnimatedIconNext';
import type { Dub } from '#/features/films/dubbing/logic/dub';
import { openCards, windowOf } from '#/features/films/dubbing/logic/lines';
import { useUnheard } from '#/media/microphone/unheard';
import { CardRow, type CardRowHandle } from '#/media/subtitle-cards/CardRow';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { CardFinish } from './cards/CardFinish';
import { ItemCard } from './cards/ItemCard';
import { rowSize } from './cards/look';
import { VoiceOverRecordButton } from './record/VoiceOverRecordButton';
import { RoundButton } from './RoundButton';

interface Props {
  dub: Dub;
  /** Whether the film has loaded. Until then, the buttons for recording and listening are hidden. */
  hasFilm: boolean;
  isSaving: boolean;
  /** Called when another card moves into the middle. */
  onPass: (place: number) => void;
  /**
   * Called when the learner has pressed the arrow to the next card, or when a swipe has ended at another
   * card.
   */
  onSettle: (place: number) => void;
  onSlow: () => void;
  onRecord: () => void;
  onHearVoice: () => void;
  onFinish: () => void;
}

/** The film's lines as cards, with the buttons for the card in the middle. */
export function VoiceOverTab({
  dub: { lines, place, rate, take, scored },
  hasFilm,
  isSaving,
  onPass,
  onSettle,
  onSlow,
  onRecord,
  onHearVoice,
  onFinish,
}: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const line = lines[place];
  // If the microphone or the scoring doesn't work, the learner can go on without a take.
  const isUnheard = useUnheard();
  const cards = openCards(lines, isUnheard ? lines.length : place);
  const isTaking = !!take;

  const row = useRef<CardRowHandle>(null);
  const settled = useRef(0);
  function settle(next: number) {
    if (next === settled.current) return;
    settled.current = next;
    onSettle(next);
  }
  function goOn() {
    row.current?.show(place + 1);
    onPass(place + 1);
    settle(place + 1);
  }

  // If the row is still moving when a recording starts, it goes back to the card of the recorded line.
  const taken = take?.place;
  useEffect(() => {
    if (taken === undefined) return;
    settled.current = taken;
    row.current?.show(taken);
  }, [taken]);

  return (
    <View style={[styles.tab, { paddingBottom: paddingBottom + ratioH(24) }]}>
      <View>
        <CardRow
          ref={row}
          cards={cards}
          place={place}
          size={rowSize(!line)}
          otherScale={0.928}
          hasMore={cards.length <= lines.length}
          isLocked={isTaking}
          onPass={onPass}
          onLand={settle}
          renderCard={(card) =>
            card ? (
              <ItemCard data={card} disabled={isTaking} />
            ) : (
              <CardFinish saveResult={onFinish} />
            )
          }
        >
          <AnimatedIconNext
            show={!!line && (isUnheard || scored !== undefined) && !isTaking}
            style={styles.next}
            onPress={goOn}
          />
        </CardRow>
      </View>
      {line && hasFilm && (
        <View style={styles.controls}>
          <RoundButton
            label="Nghe chậm"
            icon="snail"
            isShown={!isTaking}
            isOn={rate === SPEED.speed75}
            onPress={onSlow}
          />
          <VoiceOverRecordButton
            step={take?.step}
            window={windowOf(line, 1 / rate)}
            onPress={onRecord}
          />
          <RoundButton
            label="Nghe giọng của bạn"
            icon="headphones"
            isShown={!isTaking && !!line.audio}
            onPress={onHearVoice}
          />
        </View>
      )}
      {isSaving && <Loading />}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, justifyContent: 'space-between', paddingTop: ratioH(40) },
  next: { position: 'absolute', top: ratioW(84), right: ratioW(12) },
  controls: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: ratioW(32),
  },
});
