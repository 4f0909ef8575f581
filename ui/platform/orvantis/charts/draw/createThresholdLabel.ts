/*
 * Builds the DOM of a threshold's label: a box with the text and a close button, and an info
 * button that takes the box's place while it is folded. The inner `fold` keeps the two in opposite
 * states. It is returned with the element, so that code outside can fold the label too, without
 * moving the focus.
 */
import { localize } from '@tovu/i18n';
import '../../../components/icons/glyphStyles';
import './createThresholdLabel.css';
import './texts';

type Part = string | false | undefined;

/** Inline styles without variables, as a chart that is saved as a page has no stylesheet. */
const LABEL_STYLE = 'padding:4px';
const BOX_STYLE =
  'display:flex;align-items:center;gap:4px;border-radius:6px;padding:2px 4px 2px 8px;background:rgba(255,255,255,.94);box-shadow:0 0 0 1px rgba(22,37,43,.14);color:#16252b;font-size:12px;line-height:20px;white-space:nowrap';

/** Explains a threshold's line. The user can collapse the label, as it may cover parts of the chart. */
export function createThresholdLabel(texts: { title: Part; metricLabel: Part; value: Part }) {
  const { title, metricLabel, value } = texts;
  // An empty string counts as missing too. Callers get undefined instead of an empty label.
  if (!title && !metricLabel && !value) return undefined;
  const box = create('div', '', BOX_STYLE);
  const content = create('span', 'c-threshold-title__text');
  const strong = create('strong');
  // Set as text, so a title such as "Limit <b>" is shown literally and not parsed as markup.
  strong.textContent = title || '';
  const others = [metricLabel, value].filter(Boolean).join(' ');
  content.append(...(title ? [strong, ' '] : []), others);

  const close = createButton('close', 'icon-reject', localize('reports.threshold.hideInfo'));
  const info = createButton(
    'info',
    'icon-info-announcement',
    localize('reports.threshold.showInfo'),
  );
  box.append(content, close.wrapper);
  const label = create('div', 'c-threshold-title', LABEL_STYLE);
  label.append(box, info.wrapper);

  const fold = (isFolded: boolean) => {
    // The inline `display` is overwritten, so unfolding has to restore the `flex` of BOX_STYLE.
    box.style.display = isFolded ? 'none' : 'flex';
    info.wrapper.style.display = isFolded ? 'block' : 'none';
    label.classList.toggle('m-collapsed', isFolded);
  };
  fold(false);
  close.button.addEventListener('click', () => {
    fold(true);
    // The clicked button is now hidden and can't keep the focus. `fold` has to run first, as an
    // element with `display: none` can't be focused.
    info.button.focus();
  });
  info.button.addEventListener('click', () => {
    fold(false);
    close.button.focus();
  });
  return { element: label, fold };
}

function create(tag: string, className = '', style = '') {
  const element = document.createElement(tag);
  element.className = className;
  element.style.cssText = style;
  return element;
}

function createButton(kind: 'close' | 'info', icon: string, text: string) {
  const wrapper = create('span', `c-threshold-title__${kind}_button_wrapper`);
  const button = document.createElement('button');
  button.type = 'button';
  button.className = 'c-threshold-title__button';
  button.title = text;
  button.ariaLabel = text;
  button.append(create('i', `c-icon ${icon}`));
  wrapper.append(button);
  return { wrapper, button };
}
