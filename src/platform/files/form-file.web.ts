import type { FormFile } from './form-file';

/** Adds a recording or a picture to a form. Its `uri` is a blob URL of this page. */
export async function addFile(form: FormData, field: string, { uri, name, type }: FormFile) {
  const bytes = await (await fetch(uri)).arrayBuffer();
  form.append(field, new File([bytes], name, { type }));
}
