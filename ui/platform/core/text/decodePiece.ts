/** Decodes a piece of an address; one that can't be decoded stays as it is. */
export function decodePiece(piece: string) {
  try {
    return decodeURIComponent(piece);
  } catch {
    return piece;
  }
}
