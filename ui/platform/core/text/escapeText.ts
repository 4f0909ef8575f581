const MARKS: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Text that can stand in markup and reads as it was. */
export const escapeText = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (mark) => MARKS[mark] ?? mark);
