/*
 * Shows the reload prompt and counts its presses in the parent's state. The prompt fills its
 * parent, so a box of fixed height gives it room.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ratioH } from '#/theme/scale';

import { Text } from '../Text';
import { GlobalError } from './GlobalError';

export default function GlobalErrorDemo() {
  const [reloads, setReloads] = useState(0);
  return (
    <>
      <View style={{ height: ratioH(400) }}>
        <GlobalError handleReload={() => setReloads(reloads + 1)} />
      </View>
      <Text style={{ textAlign: 'center' }}>Đã thử lại {reloads} lần</Text>
    </>
  );
}
