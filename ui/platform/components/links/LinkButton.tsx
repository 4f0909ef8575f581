import { classNames } from '../../core/dom/domUtils';
import { Icon } from '../icons/Icon';
import { Link } from './Link';

interface LinkButtonProps {
  /** The route of the client that the button opens. */
  to: string;
  /** The icon's class. */
  icon?: string;
  label?: string;
  className?: string;
  title?: string;
  isSmall?: boolean;
  /** Whether the page's state is stored, to be restored when the user comes back. */
  isSavePageStateBeforeNavigate?: boolean;
}

/** A link within the client that looks like a button. */
export const LinkButton = ({
  icon,
  label,
  className = '',
  isSmall = false,
  ...linkProps
}: LinkButtonProps) => (
  <Link
    {...linkProps}
    classes={classNames(icon ? 'btn-meta low' : 'btn-inline', className)}
    modifiers={{ 'm-box': isSmall, 'm-icon': icon }}
  >
    {icon && <Icon icon={icon} />}
    {label && <span>{label}</span>}
  </Link>
);
