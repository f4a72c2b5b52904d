/**
 * Players that load a sound from the internet before it is played, so that it starts at once. `open` creates
 * a player, which calls `lose` if its sound can't be loaded, and `close` releases one.
 */
export function waitingSounds<Player>(
  open: (uri: string, lose: () => void) => Player,
  close: (player: Player) => void,
) {
  const waiting = new Map<string, Player>();

  return {
    /** Loads a sound. Returns a function that gives it up, unless it has been taken. */
    load(uri: string): () => void {
      if (waiting.has(uri)) return () => {};
      const giveUp = () => {
        if (waiting.get(uri) !== player) return;
        waiting.delete(uri);
        close(player);
      };
      const player = open(uri, giveUp);
      waiting.set(uri, player);
      return giveUp;
    },
    /** Hands over the player of a sound. From now on, it belongs to the caller. */
    take(uri: string): Player {
      const player = waiting.get(uri) ?? open(uri, () => {});
      waiting.delete(uri);
      return player;
    },
  };
}
