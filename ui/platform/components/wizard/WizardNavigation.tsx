import { localize } from '@tovu/i18n';
import type { MouseEvent, ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { Popover } from '../popovers/Popover';
import '../display/texts';

interface WizardNavigationProps {
  /** The name of the step that the wizard shows. */
  title: string;
  isExpanded: boolean;
  /** Whether the Tab key reaches the arrow buttons that lead to the previous and the next step. */
  isNavigationActive: boolean;
  setTitleRef: Ref<HTMLButtonElement>;
  onOpen: () => void;
  onClose: () => void;
  onPrevClick: (event: MouseEvent) => void;
  onNextClick: (event: MouseEvent) => void;
  isPrevEnabled: boolean;
  isNextEnabled: boolean;
  /** Whether there is no space for the lists of steps. A click on the title opens them in a popover then. */
  isNarrow: boolean;
  /** The lists of steps. They are rendered only once, since their ids have to be unique in the page. */
  children: ReactNode;
}

const POSITION_PRIORITIES = { bottom: 4, top: 3, left: 2, right: 1 };

export function WizardNavigation({
  title,
  isExpanded,
  isNavigationActive,
  setTitleRef,
  onOpen,
  onClose,
  onPrevClick,
  onNextClick,
  isPrevEnabled,
  isNextEnabled,
  isNarrow,
  children,
}: WizardNavigationProps) {
  if (!isNarrow) {
    return <WizardStepsNavigationContent isForDesktop>{children}</WizardStepsNavigationContent>;
  }
  const arrow = { modifiers: 'm-small-items', tabIndex: isNavigationActive ? 0 : -1 };
  return (
    <div className="c-wizard__nav-h">
      <Popover
        label={title}
        iconClasses="icon-field-dpd"
        buttonRef={setTitleRef}
        isOpen={isExpanded}
        onOpen={onOpen}
        onClose={onClose}
        positionPriorities={POSITION_PRIORITIES}
        noContainerPaddings
        isPopupShouldUpdateOnChildrenChange
      >
        <WizardStepsNavigationContent>{children}</WizardStepsNavigationContent>
      </Popover>
      <div className="c-wizard__nav-arrows">
        <IconButton
          {...arrow}
          iconName="icon-previous"
          ariaLabel={localize('actions.goToPrev')}
          isDisabled={!isPrevEnabled}
          onClick={onPrevClick}
        />
        <IconButton
          {...arrow}
          iconName="icon-next"
          ariaLabel={localize('actions.goToNext')}
          isDisabled={!isNextEnabled}
          onClick={onNextClick}
        />
      </div>
    </div>
  );
}

interface WizardStepsNavigationContentProps {
  children: ReactNode;
  /** Whether the lists of steps are part of the page, and not of a popover. */
  isForDesktop?: boolean;
}

export const WizardStepsNavigationContent = ({
  children,
  isForDesktop = false,
}: WizardStepsNavigationContentProps) => (
  <div className={classNames('c-wizard-steps', isForDesktop && 'm-desktop')}>{children}</div>
);
