const WIDTH = 480;
const HEIGHT = 360;
/** "Turn it by a quarter", as cameras write it into a photo. */
const TURN_NOTE = [
  ...[0xff, 0xe1, 0, 34],
  ...[0x45, 0x78, 0x69, 0x66, 0, 0],
  ...[0x4d, 0x4d, 0, 0x2a, 0, 0, 0, 8],
  ...[0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0],
  ...[0, 0, 0, 0],
];

/**
 * For tests and examples: a photo that was taken with an upright phone, which stores it lying on its
 * side. Upright it is 360 px wide, 480 px high, blue above and sand-coloured below.
 */
export async function fakePhoto(name = 'portrait.jpg') {
  const canvas = new OffscreenCanvas(WIDTH, HEIGHT);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const draw = (color: string, ...[left, top, width, height]: [number, number, number, number]) => {
    context.fillStyle = color;
    context.fillRect(left, top, width, height);
  };
  draw('#5d8fb8', 0, 0, WIDTH / 2, HEIGHT);
  draw('#d9c29a', WIDTH / 2, 0, WIDTH / 2, HEIGHT);
  context.fillStyle = '#7a4a2d';
  context.arc(WIDTH * 0.4, HEIGHT / 2, 70, 0, 7);
  context.fill();
  const photo = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  const start = photo.slice(0, 2);
  return new File([start, Uint8Array.from(TURN_NOTE), photo.slice(2)], name, { type: photo.type });
}
