/**
 * Types a text at the end of a field, as a key would. The field's mask handles the text like any other input.
 * The field may be read-only for the browser's own keys.
 */
export function typeKey(field: HTMLInputElement, text: string, isTyping: boolean) {
  const { value } = field;
  field.setSelectionRange(value.length, value.length);
  announce(field, 'insertText', text);
  // A digit that doesn't fit, as after "12.50", starts a new amount if the field was just focused.
  if (isTyping || field.value !== value) return;
  field.setSelectionRange(0, value.length);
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
