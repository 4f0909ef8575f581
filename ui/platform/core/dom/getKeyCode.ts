interface KeyCodes {
  which?: number | null;
  keyCode: number;
  charCode: number;
}

/** The code of a key event, to be compared with `KEY_CODES`. React's events fit too. */
export function getKeyCode({ which, keyCode, charCode }: KeyCodes) {
  return which == null ? keyCode : which || charCode;
}
