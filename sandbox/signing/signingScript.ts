/** Simulates an external service for signing documents. The user can end signing in three ways. */
type End = 'signing_complete' | 'decline' | 'cancel';

/**
 * The order of these entries is the order of the buttons.
 */
const WAYS: Record<End, string> = {
  signing_complete: 'Finish',
  decline: 'Decline to sign',
  cancel: 'Finish later',
};

function openView({ showDecline }: { showDecline: boolean }) {
  // Until `on` is called, a click reports to this empty function. There is one handler, so a later
  // one replaces it.
  let report = (_end: { sessionEndType: End }) => {};
  return {
    on(_event: 'sessionEnd', handler: typeof report) {
      report = handler;
    },
    mount(selector: string) {
      const view = document.createElement('section');
      view.style.cssText = 'padding:24px;background:#f4f1e8;color:#222;min-height:100%';
      const text = document.createElement('p');
      text.textContent = 'I declare that everything I’ve entered is true.';
      view.append(text);
      for (const [end, label] of Object.entries(WAYS) as [End, string][]) {
        if (end === 'decline' && !showDecline) continue;
        const button = document.createElement('button');
        button.textContent = label;
        button.style.cssText = 'margin-right:12px;padding:8px 16px';
        // `report` is read at the click, so a handler registered after mounting is still called.
        button.onclick = () => report({ sessionEndType: end });
        view.append(button);
      }
      // Mounting again replaces the earlier view. If nothing matches the selector, no view appears
      // and no error is thrown.
      document.querySelector(selector)?.replaceChildren(view);
    },
  };
}

Object.assign(globalThis, { DocuSign: { loadDocuSign: async () => ({ signing: openView }) } });
