/** The plain text of a markup: nothing in it runs or is fetched. */
export function escapeHTML(markup: string): string {
  try {
    return new DOMParser().parseFromString(markup, 'text/html').documentElement.textContent ?? '';
  } catch {
    return '';
  }
}
