/** An image that users have uploaded for their letters. */
export interface LetterImage {
  id: number;
  /** The type of the record to which the letters with the image belong. `owner_id` is its id. */
  owner_type: string;
  owner_id: string;
  type: string;
  data: Buffer;
  /** Whether other letters contain the image, too, so that it can't be deleted. */
  isInUse?: boolean;
}

export const createLetterImages = (): LetterImage[] => [
  createImage(1, '#cfe3ea', '#254b58'),
  { ...createImage(2, '#f6e3c8', '#8a5300'), isInUse: true },
];

function createImage(id: number, sky: string, crane: string): LetterImage {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="360" viewBox="0 0 320 180">
    <path fill="${sky}" d="M0 0h320v180H0z"/>
    <path fill="${crane}" d="M40 180V50h14v130zM54 50h190v10H54zM230 60v50h3V60zM216 110h32v20h-32z"/>
  </svg>`;
  const owner = { owner_type: 'LETTER', owner_id: '1' };
  return { id, ...owner, type: 'image/svg+xml', data: Buffer.from(drawing) };
}
