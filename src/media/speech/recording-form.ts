import { osName } from '#/platform/device';
import { addFile } from '#/platform/files/form-file';

/** Puts a recording into a form. The name of the form's field depends on the endpoint. */
export async function packRecording(
  uri: string,
  field: string,
  name: string,
  form = new FormData(),
) {
  await addFile(form, field, { uri, name, type: osName === 'ios' ? 'audio' : 'audio/wav' });
  return form;
}
