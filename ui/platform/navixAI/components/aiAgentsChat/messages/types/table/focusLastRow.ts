/** An added row comes last, perhaps far below the button. */
export function focusLastRow(root: Element | null) {
  const row = [...(root?.querySelectorAll('tbody:not([aria-hidden]) tr') ?? [])].at(-1);
  row?.querySelector<HTMLElement>('input:not([type=checkbox], [type=radio]), select')?.focus();
}
