/** Keeps a recording in memory and gives its address, which players and forms understand. */
export async function keepRecording(bytes: Uint8Array<ArrayBuffer>, _name: string) {
  return URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }));
}

/** Gives the memory back: the address is no longer good. */
export const dropRecording = (address: string) => URL.revokeObjectURL(address);

/** In bytes. */
export const recordingSize = async (address: string) => (await (await fetch(address)).blob()).size;
