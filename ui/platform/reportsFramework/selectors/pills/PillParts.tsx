import type { MouseEvent } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Icon } from '../../../components/icons/Icon';
import { classNames } from '../../../core/dom/domUtils';
import { COLON, joinLabel } from '../../../core/text/punctuation';
import type { PillWords } from '../SelectorRow';

interface PillButtonProps extends PillWords {
  isDisabled?: boolean;
  onClick: (event: MouseEvent) => void;
}

export const joinPillWords = ({ label, value }: PillWords) => joinLabel(label, value);

/** The text of a pill. A click opens the filters panel. If the text is cut off, a tooltip shows it. */
export const PillButton = ({
  label,
  value,
  icon,
  trackingId,
  isDisabled,
  onClick,
}: PillButtonProps) => (
  <StyledButton
    noPresetStyles
    buttonClasses={classNames('btn-pill', label && 'm-with-prefix')}
    title={joinPillWords({ label, value })}
    disabled={isDisabled}
    trackingId={trackingId}
    onClick={onClick}
  >
    {icon && <Icon icon={icon} />}
    <span className="btn-pill__words">
      {label && (
        <span className="e-prefix">
          {label}
          {value && <span className="btn-pill__colon">{`${COLON} `}</span>}
        </span>
      )}
      {value && <span className="btn-pill__value">{value}</span>}
    </span>
  </StyledButton>
);

interface PillCloseButtonProps {
  ariaLabel: string;
  isDisabled?: boolean;
  trackingId?: string;
  onClick: () => void;
}

export const PillCloseButton = ({
  ariaLabel,
  isDisabled,
  trackingId,
  onClick,
}: PillCloseButtonProps) => (
  <StyledButton
    noPresetStyles
    buttonClasses="btn-pill-close"
    ariaLabel={ariaLabel}
    disabled={isDisabled}
    trackingId={trackingId}
    onClick={onClick}
  >
    <Icon icon="icon-reject" />
  </StyledButton>
);
