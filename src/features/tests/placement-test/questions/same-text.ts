const plain = (text?: string) => text?.trim().toLowerCase();

export const isSameText = (one?: string, other?: string) => plain(one) === plain(other);
