/*
 * Turns a cell's link properties into a text, a rendered link or a menu button. The methods share
 * no state: each result starts from `readLinkCell`, which gives undefined for a value without a
 * `properties` object. A route wins over the classic targets. `getData` renders it as an
 * `IconLink` whose click goes through `BlendedUrl`, while a script or a safe address goes to
 * `ClassicCellLink`. The menu button passes the same link to `navigateByCellProperties`, which
 * tries the targets in that order too.
 */
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ClassicCellLink } from '../../../components/links/ClassicCellLink';
import { IconLink } from '../../../components/links/IconLink';
import type {
  BasicReportContext,
  ReportCellValue,
  ReportRowData,
} from '../../../components/lookupsReportBased/common/reportContract';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { parseQueryString } from '../../../core/text/urlUtils';
import { reportToggles } from '../../model/reportToggles';
import { CellConverter } from '../CellConverter';
import { canNavigate, type LinkCell, navigateByCellProperties, readLinkCell } from './linkCell';
import './links.css';

export const LINK_TRACKING_IDS = { BTN_HYBRID: 'a814e39c-958e-4948-8ee6-72ec272fdc73' };

/** The accessible name of a link: its text and the description of its row, without repetition. */
function nameInRow(words: string, row?: ReportRowData) {
  const description = typeof row?.rowDescription === 'string' ? row.rowDescription : '';
  // The spaces around both texts make only whole words match. For the description "Order 12,
  // Paid", the words "Order 12" are found and the description alone is the name, but "Order 1" is
  // not, which gives "Order 1 Order 12, Paid".
  const isTold = ` ${description.replaceAll(',', ' ')} `.includes(` ${words} `);
  return isTold ? description : `${words} ${description}`.trim();
}

/** Renders a cell's link, which leads to a page of the client, or of the classic site around it. */
export class LinkConverter extends CellConverter {
  override getTextualData(value: ReportCellValue) {
    // An unreadable value and a link without a label both give an empty text, which
    // `LinkListConverter` drops from its list.
    return readLinkCell(value)?.label ?? '';
  }

  override getDataCellTooltip(value: ReportCellValue) {
    return this.getTextualData(value);
  }

  override getData(value: ReportCellValue, _context?: BasicReportContext, row?: ReportRowData) {
    const link = readLinkCell(value);
    if (!link) return undefined;
    if (link.route) {
      // `||` is needed here, since `readLinkCell` gives empty texts and not undefined for missing
      // properties.
      const tooltip = link.icon?.tooltip || link.tooltip || link.label;
      // Without a tooltip the name stays empty and no `aria-label` is set. Otherwise the row's
      // description alone would name the link.
      const name = tooltip && nameInRow(tooltip, row);
      return <LinkConverterSpaRef link={link} tooltip={tooltip} ariaLabel={name} />;
    }
    if (link.onclick || isSafeAddress(link.href)) return <LinkConverterClassicRef link={link} />;
    // A link without a usable target is shown as its plain label.
    return link.label;
  }

  override renderControlActionItem(value: ReportCellValue) {
    const link = readLinkCell(value);
    if (!link) return undefined;
    // The button stays visible but disabled without a target. A classic script or address counts
    // as one only if `Config.isBlendedUX` is set, a route always does.
    return (
      <StyledButton
        noPresetStyles
        label={link.label || link.icon?.tooltip}
        disabled={!canNavigate(link)}
        trackingId={LINK_TRACKING_IDS.BTN_HYBRID}
        onClick={() => navigateByCellProperties(link)}
      />
    );
  }
}

/** A cell that leads to a page of the classic site around the client, runs a script there, or both. */
const LinkConverterClassicRef = ({ link }: { link: LinkCell }) => (
  <span className="c-report-link">
    <ClassicCellLink
      label={link.label}
      uri={link.href}
      onclick={link.onclick}
      iconClass={link.icon && getClassicIcon(link.icon)}
      tooltip={link.icon?.tooltip || link.tooltip}
      linkClass={link.colorClass}
    />
  </span>
);
LinkConverterClassicRef.displayName = 'LinkConverterClassicRef';

/**
 * Icons of the client keep their classes. For others, "big icon-edit" becomes "big
 * classic-icon-edit", of which only "classic-icon-edit" is kept. An empty class gives
 * "icon-external-link", which has no classic prefix and so is returned whole.
 */
function getClassicIcon({ iconClass, isSpaIcon }: NonNullable<LinkCell['icon']>) {
  if (isSpaIcon) return iconClass;
  const classes = iconClass.replace('icon-', 'classic-icon-') || 'icon-external-link';
  return classes.split(/\s+/).find((name) => name.startsWith('classic-icon')) ?? classes;
}

interface LinkConverterSpaRefProps {
  link: LinkCell;
  tooltip: string;
  ariaLabel: string;
}

/** A cell that leads to a page of the client. */
function LinkConverterSpaRef({ link, tooltip, ariaLabel }: LinkConverterSpaRefProps) {
  const { label, route, icon, colorClass } = link;
  const isBox = !label || !reportToggles.isModern();
  // In the modern look, a link with neither label nor icon leaves an empty span. The older look
  // still renders the link, as a box.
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
            // Stops the browser from following the `#` address itself, so that `openRoute` alone
            // navigates.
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
  // Only the first "?" separates the query: "orders?id=1?x" gives the base "orders" and the query
  // "id=1?x". The client gets the whole route, the classic side gets the two parts.
  const [baseUrl = '', ...query] = route.split('?');
  const params = parseQueryString(query.join('?'));
  const classic = { baseUrl, params, classicContainer: 'headless' };
  new BlendedUrl({ spa: { baseUrl: route }, classic }).routeWithSavedState();
}
