/** How word processors mark the paragraphs of a list, and the bullet or number within a paragraph. */
const LIST_ITEM = /mso-list:\s*l\d+\s+level(\d+)/i;
const MARKER = /mso-list:\s*ignore/i;
const NUMBER = /(\d+|[a-z]+)[.)]\s*$/i;

const getStyle = (element: Element) => element.getAttribute('style') ?? '';
const findLevel = (element: Element | null) =>
  Number(element && LIST_ITEM.exec(getStyle(element))?.[1]) || 0;

/** Word processors write lists as paragraphs with typed bullets or numbers. Turns these into lists. */
export function buildWordLists(fragment: HTMLElement) {
  for (const paragraph of fragment.querySelectorAll('p, h1, h2, h3, h4, h5, h6, div')) {
    // Skips paragraphs that are already part of an earlier list, and so no longer in the fragment.
    if (findLevel(paragraph) && fragment.contains(paragraph)) buildList(paragraph);
  }
}

/** Turns a paragraph and all list paragraphs that directly follow it into a list. */
function buildList(first: Element) {
  const open: { list: HTMLElement; level: number }[] = [];
  for (let next: Element | null = first; findLevel(next); ) {
    const paragraph = next as Element;
    next = paragraph.nextElementSibling;
    const level = findLevel(paragraph);
    const look = readMarker(paragraph);

    while (open.length > 1 && (open.at(-1)?.level ?? 0) > level) open.pop();
    let top = open.at(-1);
    const isOther = top && top.level >= level && top.list.localName !== look.tag;
    if (!top || top.level < level || isOther) {
      if (isOther) open.pop();
      const list = createList(paragraph.ownerDocument, look);
      const holder = open.at(-1)?.list.lastElementChild;
      if (holder) holder.append(list);
      else paragraph.before(list);
      top = { list, level };
      open.push(top);
    }
    const item = paragraph.ownerDocument.createElement('li');
    item.append(...paragraph.childNodes);
    top.list.append(item);
    paragraph.remove();
  }
}

interface Look {
  tag: 'ul' | 'ol';
  type?: string;
  start?: number;
}

/** Removes the typed bullet or number of a paragraph, and returns the type of list that it stands for. */
function readMarker(paragraph: Element): Look {
  const marker = [...paragraph.querySelectorAll('[style]')].find((element) =>
    MARKER.test(getStyle(element)),
  );
  const text = marker?.textContent?.replaceAll('\u00a0', ' ').trim() ?? '';
  marker?.remove();
  const number = NUMBER.exec(text)?.[1];
  if (!number) return { tag: 'ul' };
  if (Number(number)) return { tag: 'ol', start: Number(number) };
  const prefix = number === number.toLowerCase() ? 'lower' : 'upper';
  const isRoman = /^[ivx]+$/i.test(number) && (number.length > 1 || /i/i.test(number));
  if (isRoman) return { tag: 'ol', type: `${prefix}-roman`, start: readRoman(number) };
  return { tag: 'ol', type: `${prefix}-alpha`, start: number.toLowerCase().charCodeAt(0) - 96 };
}

const ROMAN: Record<string, number> = { i: 1, v: 5, x: 10 };

function readRoman(number: string) {
  const digits = Array.from(number.toLowerCase(), (digit) => ROMAN[digit] ?? 0);
  return digits.reduce((sum, digit, i) => sum + (digit < (digits[i + 1] ?? 0) ? -digit : digit), 0);
}

function createList(page: Document, { tag, type, start = 1 }: Look) {
  const list = page.createElement(tag);
  if (type) list.style.listStyleType = type;
  if (start > 1) list.setAttribute('start', String(start));
  return list;
}
