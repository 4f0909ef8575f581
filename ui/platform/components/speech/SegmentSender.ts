/** How many pieces of recorded speech can wait to be sent. If there are more, the oldest are dropped. */
const MOST_WAITING = 20;
/** How many bytes of the recorded sound are converted to text at once, for encoding them in Base64. */
const SLICE = 32_768;

export interface SpokenSegment {
  /** The recorded sound, encoded in Base64. */
  chunk: string;
  mime: string;
  /** The position of this piece of sound in its recording: 0 for the first piece, 1 for the second. */
  offset: number;
}

/** Sends the pieces of a recording of speech one after the other, numbered in their order. */
export class SegmentSender {
  private readonly waiting: Blob[] = [];
  private offset = 0;
  private isBusy = false;
  private isStopped = false;

  constructor(
    private readonly mime: string,
    private readonly publish: (segment: SpokenSegment) => void,
  ) {}

  add(segment: Blob) {
    if (this.isStopped || !segment.size) return;
    if (this.waiting.length >= MOST_WAITING) this.waiting.shift();
    this.waiting.push(segment);
    this.sendNext();
  }

  stop() {
    this.isStopped = true;
  }

  private async sendNext() {
    const segment = this.isBusy || this.isStopped ? undefined : this.waiting.shift();
    if (!segment) return;
    this.isBusy = true;
    try {
      const chunk = toBase64(new Uint8Array(await segment.arrayBuffer()));
      if (!this.isStopped) this.publish({ chunk, mime: this.mime, offset: this.offset++ });
    } catch (error) {
      console.error('Audio processing error:', error);
    }
    this.isBusy = false;
    // Sends the next segment later, which gives the recorder and the socket time to work.
    if (this.waiting.length) setTimeout(() => this.sendNext());
  }
}

function toBase64(bytes: Uint8Array) {
  let text = '';
  for (let start = 0; start < bytes.length; start += SLICE) {
    text += String.fromCharCode(...bytes.subarray(start, start + SLICE));
  }
  return btoa(text);
}
