/**
 * Does at the end of a field's text what a key would do there: the field's mask hears of it as it does
 * of all else. The field may be read-only to the browser's own keys.
 */
export function typeKey(field: HTMLInputElement, text: string, isTyping: boolean) {
  const { value } = field;
  field.setSelectionRange(value.length, value.length);
  announce(field, 'insertText', text);
  // Behind "12.50" there is no room for a 7: who has just come to the field means another amount.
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
