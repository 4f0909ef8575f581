/** Draws an SVG on a canvas, sharp on dense screens and paper. */
export async function toPicture(svg: string, width: number, height: number) {
  const image = new Image();
  const address = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
  try {
    image.src = address;
    // Drawing has to wait for this, since an image that isn't loaded yet leaves nothing on the
    // canvas.
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = width * 2;
    canvas.height = height * 2;
    const context = canvas.getContext('2d');
    if (!context) throw new Error('The browser has no canvas to draw on');
    // A canvas starts transparent, so the white goes on before the image.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(image, 0, 0, canvas.width, canvas.height);
    // Without `await`, the address would be revoked before the blob is ready.
    return await new Promise<Blob>((resolve, reject) => {
      canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('The picture is empty'))));
    });
  } finally {
    URL.revokeObjectURL(address);
  }
}
