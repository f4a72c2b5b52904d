import { useState } from 'react';
import { Image } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { InputText } from '#/components/InputText';
import { Text } from '#/components/Text';
import { documents } from '#/platform/files/documents';
import { screenShot } from '#/platform/sharing/screen-shot';

import { deleteFileFromLink, loadVideo } from './files';

export default function DeviceFilesDemo() {
  const [address, setAddress] = useState('https://');
  const [state, setState] = useState('');
  const [files, setFiles] = useState<string[]>([]);
  const [picture, setPicture] = useState<string>();

  const showFiles = async () => setFiles((await documents.list()).map(({ name }) => name));

  const load = async () => {
    try {
      const place = await loadVideo(address, {
        onProgress: (share) => setState(`${Math.round(share * 100)} %`),
      });
      setState(place);
    } catch (error) {
      setState(String(error));
    }
    await showFiles();
  };

  const remove = async () => {
    await deleteFileFromLink(address);
    await showFiles();
  };

  return (
    <>
      <InputText
        value={address}
        onChangeText={setAddress}
        placeholder="Địa chỉ"
        autoCapitalize="none"
      />
      <GlobalButton isLinear text="Tải video về máy" onPress={load} />
      <GlobalButton isLinear text="Xoá video khỏi máy" onPress={remove} />
      <Text>{state}</Text>
      <Text>Trên máy: {files.join(', ') || '—'}</Text>
      <GlobalButton
        isLinear
        text="Chụp màn hình"
        onPress={async () => {
          const { uri, error } = await screenShot();
          setPicture(uri);
          if (error) setState(String(error));
        }}
      />
      {picture && (
        <Image
          accessibilityLabel="Ảnh màn hình"
          source={{ uri: picture }}
          style={{ width: 188, height: 406 }}
        />
      )}
    </>
  );
}
