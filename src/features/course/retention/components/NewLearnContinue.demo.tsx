import { View } from 'react-native';

import { CommonSize } from '#/theme/sizes';

import { NewLearnContinue } from './NewLearnContinue';

export default function NewLearnContinueDemo() {
  return (
    <View style={{ width: CommonSize.srcWidth, alignSelf: 'center', paddingTop: 16 }}>
      <NewLearnContinue />
    </View>
  );
}
