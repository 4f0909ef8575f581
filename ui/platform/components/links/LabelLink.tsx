import type { ReactNode } from 'react';
import { classicHost, type UiControl } from '../../core/navigation/classicHost';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { Device } from '../../core/shell/Device';
import { ClassicLink } from './ClassicLink';
import { SimpleLink } from './SimpleLink';

type Parameters = Record<string, unknown>;

/** Renders a label as a link to a screen, whose address is different on the classic site. */
export function LabelLink(
  label: ReactNode,
  link?: string | UiControl | null,
  extraParameters: Parameters = {},
): ReactNode {
  if (!link || Device.hybrid) return label;
  if (classicHost.isInClassicHost()) {
    const control = typeof link === 'string' ? parseControlLink(link) : link;
    if (!control) return label;
    const params = { ...control.params, ...extraParameters };
    const uri = classicHost.getUiControlLink({ ...control, params });
    return (
      <ClassicLink uri={uri} linkClass="c-link">
        {label}
      </ClassicLink>
    );
  }
  const target = { baseUrl: typeof link === 'string' ? link : link.impl, params: extraParameters };
  const url = new BlendedUrl({ spa: target, classic: target });
  return <SimpleLink onClick={() => url.route()}>{label}</SimpleLink>;
}

/** Returns a callback that opens the address in the client or the classic site. Null in the phone app. */
export function createRouteHandler(baseUrl?: string | null) {
  if (!baseUrl || Device.hybrid) return null;
  const url = new BlendedUrl({ spa: { baseUrl }, classic: { baseUrl } });
  return () => url.route();
}

/** Parses "Screen?a=1&b=2". Returns `undefined` for a text with a second "?". */
export function parseControlLink(link: string): UiControl | undefined {
  const [impl = '', query, ...rest] = link.split('?');
  if (rest.length) return undefined;
  if (query === undefined) return { impl };
  const pairs = query.split('&').map((pair) => {
    const [name, value] = pair.split('=');
    return [name, value];
  });
  return { impl, params: Object.fromEntries(pairs) };
}
