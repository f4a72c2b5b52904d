import { useRef } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import type { ShareCardHandle } from '#/components/graphics/ShareCard';

import { ShotShareScreen } from './ShotShareScreen';

const certificate = {
  vocab_quantity: 1240,
  average_ipa_score: 85,
  listening_time: 40,
  total_duration: 120,
  completion_date: '05-11-2026',
};

export default function ShotShareScreenDemo() {
  const card = useRef<ShareCardHandle>(null);
  return (
    <>
      <GlobalButton isLinear text="Chia sẻ" onPress={() => card.current?.handleShare()} />
      <ShotShareScreen ref={card} data={certificate} />
    </>
  );
}
