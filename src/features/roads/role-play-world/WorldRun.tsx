/*
 * Builds everything that one run of a world shares and hands it down through MiniGameContext. The
 * camera, the music and the conversation are hooks called here, so their state lives exactly as
 * long as this component. The map, the conversation and the controls around them take no props and
 * read the context instead. The conversation is given the camera's handler and the setter of the
 * end card, which lets it use both without knowing the views.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import { clipped } from '#/platform/drawing/clipped';
import { CommonSize } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { AudioAction, type AudioActionHandle } from './around/AudioAction';
import { Around } from './around/Around';
import { useMusic } from './around/use-music';
import { cellSizeIn } from './map/places';
import { useCameraMiniGame } from './map/use-camera';
import { WorldMap } from './map/WorldMap';
import { MiniGameContext } from './mini-game';
import type { World } from './read-world';
import type { CompletionCondition } from './records';
import { Conversation } from './talk/Conversation';
import { useControlConversation } from './talk/use-control-conversation';

interface Props {
  world: World;
  topicId: Id;
  typeformUrl?: string;
  replay: () => void;
}

/** One run of a world: from its start until the learner leaves it or plays it again. */
export function WorldRun({ world, topicId, typeformUrl, replay }: Props) {
  const { scene, config } = world;
  const audioRef = useRef<WatchdogAudioPlayerHandle>(null);
  const beepRef = useRef<AudioActionHandle>(null);
  // Undefined means that no card is shown. Calling the setter without an argument therefore closes
  // the card.
  const [card, showFinish] = useState<CompletionCondition>();
  // A world with a config opens with a welcome card, which shows the guide when it closes. Without
  // a config there is no such card, so the guide has to be visible from the start.
  const [isGuideShown, setGuideShown] = useState(!config);
  const camera = useCameraMiniGame();
  const music = useMusic(world.tracks);
  const conversation = useControlConversation(world, {
    handleCamera: camera.handleCamera,
    showFinish,
  });

  return (
    <MiniGameContext
      value={{
        ...camera,
        world,
        partHeight: cellSizeIn({ x: CommonSize.srcWidth, y: CommonSize.srcHeight }, world),
        conversation,
        music,
        audioRef,
        // A world without a beep mounts no AudioAction. The ref is then null and the call does
        // nothing.
        handlePlayBeep: () => beepRef.current?.handlePlay(),
        finish: { card, show: showFinish },
        guide: {
          isShown: isGuideShown,
          show: () => setGuideShown(true),
          hide: () => setGuideShown(false),
        },
        topicId,
        typeformUrl,
        replay,
      }}
    >
      <View style={[styles.screen, { backgroundColor: scene.color }]}>
        <WorldMap />
        <Conversation />
        <Around />
        <WatchdogAudioPlayer ref={audioRef} />
        {world.beep && <AudioAction ref={beepRef} url={world.beep} />}
      </View>
    </MiniGameContext>
  );
}

const styles = StyleSheet.create({
  screen: { ...clipped, flex: 1, alignItems: 'center', justifyContent: 'center' },
});
