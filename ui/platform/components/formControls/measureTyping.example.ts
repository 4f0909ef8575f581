/** Types a text into a field, and measures how long the page takes to update after each key. */
export async function measureTyping(place: string | HTMLElement, text: string) {
  const field =
    typeof place === 'string' ? document.querySelector<HTMLElement>(`[name="${place}"]`) : place;
  const times: number[] = [];
  // Leaves the field first, since it may still have the focus.
  field?.blur();
  for (const character of text) {
    field?.focus();
    const start = performance.now();
    // Fires "beforeinput" for masks, since browsers don't fire it for text that a script types.
    const isFree = field?.dispatchEvent(
      new InputEvent('beforeinput', {
        inputType: 'insertText',
        data: character,
        bubbles: true,
        cancelable: true,
      }),
    );
    if (isFree) document.execCommand('insertText', false, character);
    await nextTask();
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  times.sort((a, b) => a - b);
  const [median = 0, slowest = 0] = [times[times.length >> 1], times.at(-1)];
  return `${median.toFixed(1)} ms a key, ${slowest.toFixed(1)} ms the slowest`;
}

function nextTask() {
  const { port1, port2 } = new MessageChannel();
  port2.postMessage(null);
  return new Promise((resolve) => {
    port1.onmessage = resolve;
  });
}
