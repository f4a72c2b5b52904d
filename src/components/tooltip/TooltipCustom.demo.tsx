import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { POSITION_MESSAGE, type PositionMessage } from './params';
import { TooltipCustom, type TooltipCustomHandle } from './TooltipCustom';

const HINT = 'Khi chưa biết diễn đạt ý tưởng bằng tiếng Anh, bạn có thể chọn Dịch';

const PLACES = {
  TOP: 'flex-end',
  BOTTOM: 'flex-start',
  LEFT: 'flex-end',
  RIGHT: 'flex-start',
} as const;

function Control({ side, title = HINT }: { side: PositionMessage; title?: string }) {
  const tooltip = useRef<TooltipCustomHandle>(null);
  const [presses, setPresses] = useState(0);
  const press = () => {
    setPresses(presses + 1);
    tooltip.current?.handleShowTooltip(title);
  };
  return (
    <TooltipCustom ref={tooltip} positionMessage={side} style={{ alignSelf: PLACES[side] }}>
      <Pressable
        label={side}
        style={{
          flexDirection: 'row',
          gap: 4,
          padding: 12,
          borderRadius: 24,
          backgroundColor: CommonColors.jade_green3,
        }}
        onPress={press}
      >
        <Icon name="translate" color={CommonColors.jade_green} />
        <Text>{presses}</Text>
      </Pressable>
    </TooltipCustom>
  );
}

function HintAtOnce() {
  const tooltip = useRef<TooltipCustomHandle>(null);
  useEffect(() => tooltip.current?.handleShowTooltip('Hiện ngay khi nút đã đứng yên'), []);
  return (
    <TooltipCustom ref={tooltip} positionMessage="BOTTOM" style={{ alignSelf: 'center' }}>
      <Icon name="idea" size={40} color={CommonColors.orange} />
    </TooltipCustom>
  );
}

export default function TooltipCustomDemo() {
  return (
    <View style={{ gap: 56 }}>
      <HintAtOnce />
      {Object.values(POSITION_MESSAGE).map((side) => (
        <Control key={side} side={side} />
      ))}
      <Control side="TOP" title="" />
    </View>
  );
}
