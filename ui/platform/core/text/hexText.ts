/** Writes each character as two hexadecimal digits; one that needs more takes four digits after "00". */
export function a2hex(text: string) {
  const toHex = (character: string) => {
    const code = character.charCodeAt(0);
    const isShort = code > 0 && code <= 0xff;
    return isShort ? code.toString(16).padStart(2, '0') : `00${code.toString(16).padStart(4, '0')}`;
  };
  return text.split('').map(toHex).join('');
}

export function hex2a(hex: string) {
  return hex.replace(/00(.{4})|(..)/g, (_, long, short) =>
    String.fromCharCode(Number.parseInt(long ?? short, 16)),
  );
}
