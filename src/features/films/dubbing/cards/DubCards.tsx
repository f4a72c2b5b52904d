import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TapSurface } from '#/components/Pressable';
import {
  YellowInfoToast,
  type YellowInfoToastHandle,
} from '#/features/films/videos/YellowInfoToast';
import { useUnheard } from '#/media/microphone/unheard';
import { CardRow, type CardRowHandle } from '#/media/subtitle-cards/CardRow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { AnimatedIconNext } from '../buttons/AnimatedIconNext';
import type { Dub, DubEvent } from '../logic/dub';
import { openCards } from '../logic/lines';
import { FooterCard } from './FooterCard';
import { LineCard } from './LineCard';
import { CARD } from './look';

interface Props {
  dub: Dub;
  send: (event: DubEvent) => void;
  /** Whether a tip points out the first sentence, and explains that its words can be looked up. */
  hasTip: boolean;
  isSaving: boolean;
  onFinish: () => void;
}

/** How long a notice is shown, in milliseconds. */
const NOTICE = 3000;

/** The lines that the learner can reach, as cards. After the last line comes a card that ends the dub. */
export function DubCards({ dub, send, hasTip, isSaving, onFinish }: Props) {
  const { lines, place, rate, take, scored } = dub;
  const row = useRef<CardRowHandle>(null);
  const toast = useRef<YellowInfoToastHandle>(null);
  /** The card that the learner's swipe has brought into the middle. Absent when they aren't swiping. */
  const [passing, setPassing] = useState<number>();
  const [isSpotlit, setSpotlit] = useState(hasTip);
  const closeTip = () => setSpotlit(false);
  const isUnheard = useUnheard();
  const cards = openCards(lines, isUnheard && !isSpotlit ? lines.length : place);
  const shown = passing ?? place;
  /**
   * The index of the line that the learner has finished. The arrow leads to the card after it. If the
   * microphone or the scoring doesn't work, the line in the middle counts as finished.
   */
  const done = isUnheard && shown < lines.length ? shown : scored;

  function land(next: number) {
    setPassing(undefined);
    // If a take has started during the swipe, its card returns to the middle.
    if (take) row.current?.show(place);
    else send({ type: 'settle', place: next });
  }
  function goOn() {
    if (done === undefined) return;
    row.current?.show(done + 1);
    land(done + 1);
  }

  return (
    <>
      {isSpotlit && <TapSurface style={styles.dim} onPress={closeTip} />}
      <View style={[styles.cards, isSpotlit && styles.lit]}>
        <CardRow
          ref={row}
          cards={cards}
          place={shown}
          size={isSpotlit ? LIT_SIZE : SIZE}
          otherScale={0.93}
          isLocked={!!take || isSpotlit}
          hasMore={cards.length <= lines.length && !isSpotlit}
          onPass={setPassing}
          onLand={land}
          renderCard={(line, at) =>
            line ? (
              <LineCard
                line={line}
                counter={`${line.number_order ?? at + 1}/${lines.length}`}
                rate={rate}
                isTaken={take?.place === at}
                isSpotlit={isSpotlit}
                onCloseTip={closeTip}
                onSpeedPress={take ? undefined : () => send({ type: 'changeRate' })}
                onError={(message) => toast.current?.show(message, NOTICE)}
              />
            ) : (
              <FooterCard isCurrent={at === place} isSaving={isSaving} onFinish={onFinish} />
            )
          }
        >
          <AnimatedIconNext
            style={styles.next}
            show={done !== undefined && shown <= done && !take}
            onPress={goOn}
          />
        </CardRow>
      </View>
      <YellowInfoToast ref={toast} offset={0} />
    </>
  );
}

const SIZE = { ...CARD, rowWidth: CommonSize.srcWidth };
/** The height of the row of cards while the tip is shown. The tip needs more room than a card has. */
const LIT_HEIGHT = ratioW(340);
const LIT_SIZE = { ...SIZE, height: LIT_HEIGHT };

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: CommonColors.back2 },
  cards: { height: CARD.height, marginTop: ratioW(16) },
  lit: { zIndex: 3, height: LIT_HEIGHT, marginBottom: CARD.height - LIT_HEIGHT },
  next: { position: 'absolute', right: ratioW(12), top: CARD.height / 2 - ratioW(18) },
});
