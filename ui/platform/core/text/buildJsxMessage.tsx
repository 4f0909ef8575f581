import type { ReactNode } from 'react';

/** The template's text with an element, such as a link, in the place of "{0}". */
export function buildJsxMessage(template: string, element: ReactNode) {
  const [before, ...after] = template.split('{0}');
  return (
    <>
      {before}
      {after.length > 0 && element}
      {after.join('{0}')}
    </>
  );
}
