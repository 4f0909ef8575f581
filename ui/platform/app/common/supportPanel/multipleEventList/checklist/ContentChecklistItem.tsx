import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { CheckBox } from '../../../../../components/selection/CheckBox';
import {
  type ThemedProps,
  withThemedStyles,
} from '../../../../../components/theming/withThemedStyles';
import { classNames } from '../../../../../core/dom/domUtils';
import { classicHost } from '../../../../../core/navigation/classicHost';
import { SystemBrowser } from '../../../../../core/navigation/SystemBrowser';
import { BlendedUrl } from '../../../../../core/navigators/BlendedUrl';
import { parseQueryString } from '../../../../../core/text/addressQuery';
import type {
  ChecklistItem,
  ChecklistLink,
} from '../../../../../services/supportPanel/ContentChecklistMapper';
import { SupportPanelService } from '../../SupportPanelService';
import { CalloutBox } from '../CalloutBox';
import './ContentChecklistItem.css';

export interface ItemHandlers {
  activeId?: ChecklistItem['id'];
  /** Whether a step of the checklist is completed, including changes that are still being saved. */
  isDone: (item: ChecklistItem) => boolean;
  onItemSelect: (item: ChecklistItem) => void;
  onItemCheck: (item: ChecklistItem) => void;
}

interface ItemProps extends ItemHandlers {
  item: ChecklistItem;
}

/** A step of a checklist, or a note between its steps. */
export function ContentChecklistItem({ item, ...handlers }: ItemProps) {
  const link = getUsableLink(item);
  const redirect = () => {
    handlers.onItemSelect(item);
    if (link) follow(link);
  };
  const props = { item, isUrl: Boolean(link), onRedirect: redirect };
  const isStep = item.type === 'TEXT';
  return (
    <li className={classNames('c-content-checklist-item', !isStep && 'm-callout')}>
      {isStep ? (
        <ContentChecklistTick
          {...props}
          isActive={handlers.activeId === item.id}
          isCompleted={handlers.isDone(item)}
          onCheck={() => handlers.onItemCheck(item)}
        />
      ) : (
        <ContentChecklistCallout {...props} />
      )}
    </li>
  );
}

interface CalloutProps {
  item: ChecklistItem;
  /** Whether the checklist's item has a link that works on this page. */
  isUrl: boolean;
  onRedirect: () => void;
}

interface TickProps extends CalloutProps {
  isActive: boolean;
  isCompleted: boolean;
  onCheck: () => void;
  className?: string;
}

/** Uses the theme's colours to mark the step of the checklist that the user has selected. */
const getTickStyle = ({ isActive, theme: { main } }: TickProps & ThemedProps) =>
  isActive &&
  main?.tertiary1 &&
  `background: ${main.tertiary1}; border-color: ${main.primaryColor};`;

const ContentChecklistTick = withThemedStyles<TickProps>(getTickStyle)(
  ({
    item: { label },
    isUrl,
    isActive,
    isCompleted,
    className,
    onCheck,
    onRedirect,
  }: TickProps) => (
    <div className={classNames('c-tick', isActive && 'm-active', className)}>
      <CheckBox ariaLabel={label} checked={isCompleted} onChange={onCheck} />
      <button
        type="button"
        className={classNames('c-tick__label', isUrl && 'm-link')}
        aria-current={isActive ? 'step' : undefined}
        onClick={onRedirect}
      >
        {label}
      </button>
    </div>
  ),
);

const ContentChecklistCallout = ({
  item: { label, description },
  isUrl,
  onRedirect,
}: CalloutProps) => (
  <CalloutBox className="c-content-checklist-callout" description={description}>
    {isUrl && label && <StyledButton label={label} onClick={onRedirect} />}
  </CalloutBox>
);

/** Returns the link if it works here. Some links lead to screens that exist in classic pages only. */
function getUsableLink({ link }: ChecklistItem) {
  const isUsable = link?.url || (link?.blendedUrl && classicHost.isInClassicHost());
  return isUsable ? link : undefined;
}

function follow({ url = '', blendedUrl, params, type }: ChecklistLink) {
  if (type === 'EXTERNAL_LINK') {
    SystemBrowser.open(url, '_blank');
    return;
  }
  // On phones, closes the support panel, which would cover the page that the link opens.
  SupportPanelService.makeWay();
  // The classic site around the client takes the parameters of the query separately from the route.
  const [baseUrl = ''] = url.split('?');
  const classic = blendedUrl
    ? { impl: blendedUrl, params }
    : { baseUrl, params: parseQueryString(url) };
  new BlendedUrl({ spa: { baseUrl: url }, classic }).routeWithSavedState();
}
