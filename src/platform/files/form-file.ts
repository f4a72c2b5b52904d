import { File } from 'expo-file-system';

export interface FormFile {
  /** Where the file is on the device. */
  uri: string;
  name: string;
  type: string;
}

/** Adds a recording or a picture to a form. The file is read when the form is sent. */
export async function addFile(form: FormData, field: string, { uri, name, type }: FormFile) {
  const part = { name, type, bytes: () => new File(uri).bytes() };
  form.append(field, part as unknown as Blob);
}
