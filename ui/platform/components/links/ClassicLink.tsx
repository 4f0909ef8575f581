import { Config } from '@tovu/runtime';
import type { MouseEvent, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { isSafeAddress } from '../../core/dom/safeAddress';
import { classicHost } from '../../core/navigation/classicHost';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { IconButton } from '../buttons/IconButton';
import { WithNavigation } from './WithNavigation';
import './SimpleLink.css';

interface ClassicLinkProps {
  uri?: string;
  /** A script of the classic site, which runs instead of opening the address. */
  onclick?: string;
  /** The icon's class. With an icon, the link is rendered as an icon button. */
  iconClass?: string;
  tooltip?: string;
  linkClass?: string;
  /** "box" renders the link as a button. */
  type?: string;
  isTruncated?: boolean;
  /** Opens a page of the classic site. Set by `WithNavigation`. */
  onNavigateClassic: (target: { url: string }) => void;
  children?: ReactNode;
}

/** Whether an address is a bare "javascript:", as in links that only run their `onclick` script. */
export const isBareScriptAddress = (uri: string) => /^\s*javascript:\s*$/i.test(uri);

function ClassicLinkView({
  uri = '',
  onclick,
  iconClass,
  tooltip,
  linkClass,
  type,
  isTruncated,
  onNavigateClassic,
  children,
}: ClassicLinkProps) {
  const surface = useBackgroundModifiers();
  if (!Config.isBlendedUX || !(uri || onclick)) return children;

  const isBox = type === 'box';
  const handleClick = (event: MouseEvent) => {
    event.preventDefault();
    if (onclick) classicHost.runClassicJS(onclick);
    else onNavigateClassic({ url: uri });
  };
  if (iconClass) {
    return (
      <IconButton
        title={tooltip}
        iconName={iconClass}
        modifiers={classNames(isBox ? 'm-box' : 'btn-inline', linkClass)}
        onClick={handleClick}
      >
        {children}
      </IconButton>
    );
  }

  const ownClasses = isBox
    ? ['btn-inline', 'm-box', linkClass, !onclick && 'ignore-paddings']
    : [linkClass || 'btn-inline', isTruncated && 'u-truncated'];
  const className = classNames(ownClasses, surface);
  if (onclick && !isBareScriptAddress(uri)) {
    return (
      <button type="button" className={className} onClick={handleClick}>
        {children}
      </button>
    );
  }
  return (
    <a
      href={isSafeAddress(uri) ? uri : '#'}
      title={onclick ? undefined : tooltip}
      className={className}
      onClick={handleClick}
    >
      {children}
    </a>
  );
}
ClassicLinkView.displayName = 'ClassicLink';

/** A link to a page of the classic site. Outside of that site, only the link's content is rendered. */
export const ClassicLink = WithNavigation()(ClassicLinkView);
