import { createTaskQueue } from '../../../ui/platform/core/async/createTaskQueue';
import styles from './nativeDialog.css?inline';

interface NativeDialog<T extends string> {
  title: string;
  message?: string;
  /** The buttons' labels, by the answer that each button stands for. The main button comes first. */
  answers: Partial<Record<T, string>>;
}

const inTurn = createTaskQueue();

/** Shows a native dialog over the page. Further dialogs wait until the user has answered. */
export const askUser = <T extends string>(dialog: NativeDialog<T>) => inTurn(() => show(dialog));

function show<T extends string>({ title, message = '', answers }: NativeDialog<T>) {
  const host = document.createElement('div');
  const dialog = document.createElement('dialog');
  const buttons = document.createElement('div');
  buttons.className = 'buttons';
  dialog.append(element('h1', title), element('p', message), buttons);
  // Uses a shadow root, so that a page's own style sheet doesn't change the phone's dialogs.
  host.attachShadow({ mode: 'open' }).append(element('style', styles), dialog);
  document.body.append(host);
  dialog.ariaLabel = title;
  dialog.addEventListener('cancel', (event) => event.preventDefault());

  return new Promise<T>((resolve) => {
    for (const [answer, label] of Object.entries(answers) as [T, string][]) {
      const button = element('button', label);
      button.addEventListener('click', () => {
        host.remove();
        resolve(answer);
      });
      buttons.append(button);
    }
    dialog.showModal();
  });
}

function element(name: string, text: string) {
  const made = document.createElement(name);
  made.textContent = text;
  return made;
}
