/** Keeps a recording in memory and returns its URL, which players and forms accept. */
export async function keepRecording(bytes: Uint8Array<ArrayBuffer>, _name: string) {
  return URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }));
}

/** Frees the memory of a recording. Its URL no longer works. */
export const dropRecording = (address: string) => URL.revokeObjectURL(address);

/** The recording's size in bytes. */
export const recordingSize = async (address: string) => (await (await fetch(address)).blob()).size;
