import { useState } from 'react';

import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { GlobalButton } from '../buttons/GlobalButton';
import { InputText } from '../InputText';

/** Opens a web page with unchecked parameters, as a campaign does. */
const open = (params?: object) =>
  (navigate as (name: RouteName, params?: object) => void)(SCREEN_NAME.WEBVIEW_SCREEN, params);

export default function WebPagesDemo() {
  const [url, setUrl] = useState('https://example.com');
  return (
    <>
      <InputText value={url} onChangeText={setUrl} placeholder="Địa chỉ" />
      <GlobalButton isLinear text="Có tiêu đề" onPress={() => open({ url, title: 'Điều khoản' })} />
      <GlobalButton isLinear text="Không tiêu đề" onPress={() => open({ url })} />
      <GlobalButton isLinear text="Không mã hoá" onPress={() => open({ url: 'http://a.vn' })} />
      <GlobalButton isLinear text="Không có địa chỉ" onPress={() => open()} />
    </>
  );
}
