/**
 * A photo for tests and examples. It was taken with an upright phone, which stores it turned by a quarter.
 * Upright, it is 360 px wide, 480 px high, blue above and sand-coloured below. Journeys run this function in
 * their page, so that it can't use anything outside itself.
 */
export async function fakePhoto(name = 'portrait.jpg') {
  const canvas = new OffscreenCanvas(480, 360);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  context.fillStyle = '#5d8fb8';
  context.fillRect(0, 0, 240, 360);
  context.fillStyle = '#d9c29a';
  context.fillRect(240, 0, 240, 360);
  context.fillStyle = '#7a4a2d';
  context.arc(190, 180, 70, 0, 7);
  context.fill();
  const photo = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  // The orientation that cameras write into a photo, here "turn it by a quarter".
  const note = 'ffe100224578696600004d4d002a00000008000101120003000000010006000000000000';
  const turn = Uint8Array.from(note.match(/../g) ?? [], (byte) => Number.parseInt(byte, 16));
  return new File([photo.slice(0, 2), turn, photo.slice(2)], name, { type: photo.type });
}
