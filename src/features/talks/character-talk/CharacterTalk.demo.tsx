import { useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { navigate } from '#/services/navigation';

const figure = (name: string) => new URL(`${name}.json`, settings.WORLD_SCENE_URL).href;

/** A talk with a character, without the role-play world around it. */
export default function CharacterTalkDemo() {
  const [end, setEnd] = useState('');
  return (
    <>
      <GlobalButton
        isLinear
        text="Trò chuyện"
        onPress={() =>
          navigate(SCREEN_NAME.RIVE_AI_TALKING, {
            data: {
              id: 10401,
              rive_quibo_bg: figure('taxi-view'),
              rive_quibo_char: figure('taxi-driver'),
            },
            onNext: (verdict) => setEnd(`Kết quả: ${String(verdict)}`),
            onBack: () => setEnd('Đã thoát'),
          })
        }
      />
      <Text>{end}</Text>
    </>
  );
}
