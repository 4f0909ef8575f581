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
  /** The route of the page now shown, which is no link. */
  currentReport?: string;
  /** Lets the owner handle some types of links itself. */
  spaOnClickHandler?: {
    isTypeSupportingOnClick(type?: string): boolean;
    onClickAction(type?: string): void;
  };
}

export interface QuickLinksPopupProfileLinksProps extends LinkSettings {
  profileLinks?: readonly QuickLink[];
  className?: string;
  /** Asks the owner to open or close a group of links. Groups may share their type, or have none. */
  onToggleLinks?: (type: string | undefined, isExpanded: boolean, index: number) => void;
}

/** Where one can go from an employee. */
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

function LinkToPage({
  link,
  isSavePageStateBeforeNavigate = false,
  currentReport,
  spaOnClickHandler,
}: LinkSettings & { link: QuickLink }) {
  const { label, type, spaHref, classicOnClick } = link;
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
  // A page that only the classic host has.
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
  if (classicHref) return classicHref;
  if (!spaHref) return undefined;
  return classicHost.getBlendedLink({
    targetUrl: spaHref.split('?', 1)[0] ?? '',
    screenId: type,
    pageTitle,
    params: parseQueryString(spaHref),
  });
}
