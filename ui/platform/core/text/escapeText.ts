const MARKS: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Escapes a text for use in markup. */
export const escapeText = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (mark) => MARKS[mark] ?? mark);
