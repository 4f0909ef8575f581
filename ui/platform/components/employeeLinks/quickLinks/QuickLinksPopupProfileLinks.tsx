/*
 * Lists the links to an employee's pages, with nested links in groups that expand. An entry with
 * children becomes an accordion item, whose own address isn't used; any other entry becomes a
 * single link. The same helper renders single and nested links, and picks the kind of link from
 * the host, the click handler and the addresses present. The caller decides which groups are open
 * and learns of toggles through a callback with the group's position in the list.
 */
import { Config } from '@tovu/runtime';
import { classNames } from '../../../core/dom/domUtils';
import { classicHost } from '../../../core/navigation/classicHost';
import { parseQueryString } from '../../../core/text/addressQuery';
import type { QuickLink } from '../../../services/quickLinks/QuickLinksConverter';
import { Accordion } from '../../display/Accordion';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { ClassicLink } from '../../links/ClassicLink';
import { Link } from '../../links/Link';
import { SimpleLink } from '../../links/SimpleLink';
import { QuickLinksButton } from './QuickLinksButton';

interface LinkSettings {
  isSavePageStateBeforeNavigate?: boolean;
  /** The route of the current page. The link to it is disabled. */
  currentReport?: string;
  /** Handles clicks on some types of links, instead of opening the linked page. */
  spaOnClickHandler?: {
    isTypeSupportingOnClick(type?: string): boolean;
    onClickAction(type?: string): void;
  };
}

export interface QuickLinksPopupProfileLinksProps extends LinkSettings {
  profileLinks?: readonly QuickLink[];
  className?: string;
  /** Called to expand or collapse a group of links. `index` identifies it: types may repeat. */
  onToggleLinks?: (type: string | undefined, isExpanded: boolean, index: number) => void;
}

/** The links to an employee's pages. */
export const QuickLinksPopupProfileLinks = ({
  profileLinks = [],
  className,
  onToggleLinks,
  ...settings
}: QuickLinksPopupProfileLinksProps) => (
  <LayoutColumns isNoIndents>
    {profileLinks.map(({ children, isExpanded, ...link }, index) =>
      children?.length ? (
        <div key={index} className={classNames('m-underline', className)}>
          <Accordion isLight isNoSidePadding>
            <Accordion.Item
              title={link.label}
              isExpanded={isExpanded}
              height={0}
              onToggle={(isOpen) => onToggleLinks?.(link.type, isOpen, index)}
            >
              {children.map((child, position) => (
                <QuickLinksButton key={position}>
                  <LinkToPage {...settings} link={child} />
                </QuickLinksButton>
              ))}
            </Accordion.Item>
          </Accordion>
        </div>
      ) : (
        <QuickLinksButton key={index} className={className}>
          <LinkToPage {...settings} link={link} />
        </QuickLinksButton>
      ),
    )}
  </LayoutColumns>
);
QuickLinksPopupProfileLinks.displayName = 'QuickLinksPopupProfileLinks';

/**
 * The order of the checks matters: the classic host comes first and uses neither `currentReport`
 * nor the click handler. In the app, a handler that supports the type wins over `spaHref`.
 */
function LinkToPage({
  link,
  isSavePageStateBeforeNavigate = false,
  currentReport,
  spaOnClickHandler,
}: LinkSettings & { link: QuickLink }) {
  const { label, type, spaHref, classicOnClick } = link;
  // A script takes the place of the address, so `getClassicAddress` isn't called for a link that
  // has one.
  if (Config.isBlendedUX) {
    return (
      <ClassicLink
        uri={classicOnClick ? 'javascript:' : getClassicAddress(link)}
        onclick={classicOnClick ?? undefined}
        linkClass="btn-block"
        isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
      >
        {label}
      </ClassicLink>
    );
  }
  // Compares the whole text with its query: with `team/hours` as the current report, a link to
  // `team/hours?week=2` stays enabled.
  const isDisabled = currentReport === spaHref;
  if (spaOnClickHandler?.isTypeSupportingOnClick(type)) {
    return (
      <SimpleLink
        modifiers="m-block"
        isDisabled={isDisabled}
        onClick={() => spaOnClickHandler.onClickAction(type)}
      >
        {label}
      </SimpleLink>
    );
  }
  // Without `spaHref`, the label isn't a link, since only the classic site has the page.
  if (!spaHref) return label;
  return (
    <Link
      to={spaHref}
      modifiers="m-block"
      isDisabled={isDisabled}
      isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
    >
      {label}
    </Link>
  );
}

function getClassicAddress({ spaHref, classicHref, type, pageTitle }: QuickLink) {
  // An address given for the classic site is used as it is, without the type and title.
  if (classicHref) return classicHref;
  if (!spaHref) return undefined;
  // Splits the route into address and parameters: `pay?year=2027` gives `pay` and `{ year: '2027'
  // }`. The `?? ''` only satisfies the type checker, since `split` returns at least one part here.
  return classicHost.getBlendedLink({
    targetUrl: spaHref.split('?', 1)[0] ?? '',
    screenId: type,
    pageTitle,
    params: parseQueryString(spaHref),
  });
}
