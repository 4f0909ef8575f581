/**
 * Types a text at the end of a field, as a key would. The field's mask handles the text like any other input.
 * The field may be read-only for the browser's own keys.
 */
export function typeKey(field: HTMLInputElement, text: string) {
  const { length } = field.value;
  field.setSelectionRange(length, length);
  announce(field, 'insertText', text);
}

export function deleteLast(field: HTMLInputElement) {
  const { length } = field.value;
  field.setSelectionRange(length, length);
  announce(field, 'deleteContentBackward');
}

export function deleteAll(field: HTMLInputElement) {
  field.setSelectionRange(0, field.value.length);
  announce(field, 'deleteContentBackward');
}

function announce(field: HTMLInputElement, inputType: string, data?: string) {
  const event = new InputEvent('beforeinput', { inputType, data, bubbles: true, cancelable: true });
  field.dispatchEvent(event);
}
