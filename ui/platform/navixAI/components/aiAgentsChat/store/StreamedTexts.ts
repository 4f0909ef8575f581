/** The texts of replies that arrive in pieces, by the reply's key. */
export class StreamedTexts {
  constructor(private readonly texts: ReadonlyMap<string, string> = new Map()) {}

  get(key: string, fallback: string) {
    return this.texts.get(key) || fallback;
  }

  appendInCopy(key: string, piece: string) {
    return new StreamedTexts(new Map(this.texts).set(key, this.get(key, '') + piece));
  }
}
