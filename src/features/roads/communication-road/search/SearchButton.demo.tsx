/*
 * Gives the search button a box with a height, since an absolutely positioned child adds none.
 */
import { View } from 'react-native';

import { SearchButton } from './SearchButton';

export default function SearchButtonDemo() {
  return (
    <View style={{ height: 80 }}>
      <SearchButton />
    </View>
  );
}
