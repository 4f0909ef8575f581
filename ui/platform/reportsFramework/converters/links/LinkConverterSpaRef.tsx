/*
 * Renders a link to a client route and opens it on click. The `href` carries the encoded route,
 * but the click handler cancels the browser's own navigation and hands the raw route to
 * `openRoute`, which describes the target for both the client and the classic site.
 */
import { IconLink } from '../../../components/links/IconLink';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { parseQueryString } from '../../../core/text/urlUtils';
import { reportToggles } from '../../model/reportToggles';
import type { LinkCell } from './linkCell';
import './links.css';

interface LinkConverterSpaRefProps {
  link: LinkCell;
  tooltip: string;
  ariaLabel: string;
}

/** A cell that leads to a page of the client. */
export function LinkConverterSpaRef({ link, tooltip, ariaLabel }: LinkConverterSpaRefProps) {
  const { label, route, icon, colorClass } = link;
  // A link without a label is a box in either look, and a labelled one only outside the modern
  // look.
  const isBox = !label || !reportToggles.isModern();
  const isEmpty = !label && !icon?.iconClass && reportToggles.isModern();
  return (
    <span className="c-report-link">
      {!isEmpty && (
        <IconLink
          href={`#${encodeURI(route)}`}
          iconClasses={icon?.iconClass}
          isInline={Boolean(label)}
          modifiers={isBox ? IconLink.LINK_MODIFIERS.BOX : undefined}
          classNames={[icon?.iconClass && 'low', colorClass].filter(Boolean).join(' ')}
          title={tooltip}
          linkAttrs={{ 'aria-label': ariaLabel || undefined }}
          onClick={(event) => {
            event.preventDefault();
            openRoute(route);
          }}
        >
          {label}
        </IconLink>
      )}
    </span>
  );
}
LinkConverterSpaRef.displayName = 'LinkConverterSpaRef';

function openRoute(route: string) {
  const [baseUrl = '', ...query] = route.split('?');
  // Joining with "?" restores later question marks that the split removed, so a value such as
  // "a?b" stays whole.
  const params = parseQueryString(query.join('?'));
  const classic = { baseUrl, params, classicContainer: 'headless' };
  new BlendedUrl({ spa: { baseUrl: route }, classic }).routeWithSavedState();
}
