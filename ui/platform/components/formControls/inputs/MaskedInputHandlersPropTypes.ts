import type { ClipboardEvent, FocusEvent, FormEvent, KeyboardEvent, MouseEvent } from 'react';

type Field = HTMLInputElement;

/** The handlers that a masked input can have. The client's own inputs don't use this type. */
export interface MaskedInputHandlersPropTypes {
  onSetInput: (element: Field | null) => void;
  onPaste: (event: ClipboardEvent<Field>) => void;
  onFocus: (event: FocusEvent<Field>) => void;
  onInput: (event: FormEvent<Field>) => void;
  onClick: (event: MouseEvent<Field>) => void;
  onKeyDown: (event: KeyboardEvent<Field>) => void;
  onKeyPress: (event: KeyboardEvent<Field>) => void;
  onBlur?: (event: FocusEvent<Field>) => void;
  onCut?: (event: ClipboardEvent<Field>) => void;
}
