/** Focuses a new row, which comes last and may be far below the button that has added it. */
export function focusLastRow(root: Element | null) {
  const row = [...(root?.querySelectorAll('tbody:not([aria-hidden]) tr') ?? [])].at(-1);
  row?.querySelector<HTMLElement>('input:not([type=checkbox], [type=radio]), select')?.focus();
}
