/*
 * Draws a wizard around the step state from `useWizardSteps`: the progress bar, the list of steps
 * or groups, the navigation bar and the content. Presses, arrow keys and the methods on `ref` all
 * end in the same functions of that hook, and the new `activeIndex` then moves the focus. The
 * index counts in `plainSteps`, the flat list, also when the steps are shown in groups. The
 * measured width decides on the size class and on whether the navigation is narrow.
 */
import { localize } from '@tovu/i18n';
import {
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { classNames, getActiveElement, isField } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useHandleWidthBreakpointChange } from '../../core/react/hooks/windowResizeHooks';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { NUMBER_SIGN } from '../../core/text/punctuation';
import { KEY_CODES } from '../../core/UiConstants';
import { AutoSizer } from '../display/AutoSizer';
import { ProgressBar, type ProgressBarProps } from '../display/ProgressBar';
import { InsidePopupBodyContext } from '../popups/PopupBody';
import { useWizardSteps, type WizardMethods, type WizardStepsProps } from './useWizardSteps';
import { WizardGroup } from './WizardGroup';
import { WizardList, type WizardModifications } from './WizardList';
import { WizardNavigation } from './WizardNavigation';
import {
  WIZARD_BREAKPOINT_MODIFIERS,
  WIZARD_BREAKPOINT_THRESHOLD,
  WIZARD_BREAKPOINTS,
} from './wizardConstants';
import { WizardKeysContext, WizardRightPanel } from './wizardSlots';
import {
  buildProgressBarProps,
  hasGroups,
  hasNextReachableStep,
  hasPrevReachableStep,
  type PlainWizardStep,
} from './wizardStepRules';
import './Wizard.css';
import './texts';

export interface WizardProps extends WizardStepsProps {
  /** Whether the wizard's steps stand beside its content, and not above it. */
  isAside?: boolean;
  isProgressBarEnabled?: boolean;
  progressBarDetails?: ProgressBarProps;
  /**
   * Gets an element only if there is content besides the right panel, as the main area is left out
   * otherwise.
   */
  setContentRef?: Ref<HTMLDivElement>;
  /** Whether the active step in the list of steps is focused whenever the user moves to another step. */
  shouldFocusOnActiveStep?: boolean;
  children?: ReactNode;
  ref?: Ref<WizardMethods>;
}

interface WizardComponentProps extends WizardProps {
  /**
   * The steps without their groups, each with the `groupId` by which it is put back under its
   * group.
   */
  plainSteps: readonly PlainWizardStep[];
  modifications: WizardModifications;
}

/** Leads the user through steps. Calls `onNavigate` before each change, and shows `children`. */
export function WizardComponent({
  isAside = true,
  isProgressBarEnabled = false,
  progressBarDetails,
  setContentRef,
  shouldFocusOnActiveStep = true,
  children,
  ref,
  plainSteps,
  modifications,
  ...stepsProps
}: WizardComponentProps) {
  const { steps } = stepsProps;
  const wizard = useWizardSteps(stepsProps, plainSteps);
  const { activeIndex, navigate, navigateToStepById, nextStep, prevStep } = wizard;
  const { isListOpen, setIsListOpen } = wizard;
  // Has no list of dependencies, so the methods on `ref` are replaced after each rendering and
  // don't work with old steps.
  useImperativeHandle(ref, () => ({ navigate, navigateToStepById, nextStep, prevStep }));

  // Empty until the first measurement, and until then the wizard isn't treated as narrow.
  const [width, setWidth] = useState('');
  const measure = useHandleWidthBreakpointChange({
    onResize: ({ screenName }) => setWidth(screenName),
    widthSizes: WIZARD_BREAKPOINTS,
    thresholdScreenNameChange: WIZARD_BREAKPOINT_THRESHOLD,
  });

  const title = useRef<HTMLButtonElement>(null);
  const activeStep = useRef<HTMLLIElement>(null);
  // The index for which the focus was last handled. It starts at the current one, so a wizard that
  // has just appeared doesn't take the focus.
  const shownIndex = useRef(activeIndex);
  useEffect(() => {
    // The effect also runs when `shouldFocusOnActiveStep` changes, which is no reason to move the
    // focus.
    if (shownIndex.current === activeIndex) return;
    shownIndex.current = activeIndex;
    // The element that gets the focus: the active step or, in a narrow wizard, the title.
    const shownStep = activeStep.current ?? title.current;
    // Whoever is in the title bar already, as on its arrow buttons, stays there and can press the
    // same button again.
    const isAtTitle = shownStep?.closest('.c-wizard__nav-h')?.contains(getActiveElement());
    if (shouldFocusOnActiveStep && !isAtTitle) shownStep?.focus();
    // Focuses the title if the arrow button that the user clicked is disabled now, as at the last step.
    if (getActiveElement().matches(':disabled')) title.current?.focus();
  }, [activeIndex, shouldFocusOnActiveStep]);

  // Serves the navigation, the list of steps and, through `WizardKeysContext`, the content.
  const handleArrows = (event: KeyboardEvent) => {
    const { LEFT_ARROW, UP_ARROW, RIGHT_ARROW, DOWN_ARROW } = KEY_CODES;
    const isForBrowser = event.altKey || event.ctrlKey || event.metaKey;
    // One key press can reach this function twice, from the list and then from the navigation
    // around it. `defaultPrevented` shows that it was handled, without which one press would move
    // two steps. Fields keep their arrow keys, and combinations such as Alt with an arrow stay
    // with the browser.
    if (event.defaultPrevented || isForBrowser || isField(event.target)) return;
    const isBack = [LEFT_ARROW, UP_ARROW].includes(event.keyCode);
    if (!isBack && ![RIGHT_ARROW, DOWN_ARROW].includes(event.keyCode)) return;
    // Marks the press as handled and keeps the page from scrolling. It happens even if there is no
    // step to go to.
    event.preventDefault();
    if (isBack) prevStep(event);
    else nextStep(event);
  };
  /** Handles keys in the list of steps. In a narrow wizard, the list is a popup, which Tab closes. */
  const handleStepKeys = (event: KeyboardEvent) => {
    if (event.keyCode !== KEY_CODES.TAB) return handleArrows(event);
    // Shift+Tab keeps its usual effect, as does Tab while the list isn't open as a popup.
    if (event.shiftKey || !isListOpen) return;
    // Comes before closing, since the focused step disappears with the list and the focus would be
    // lost.
    title.current?.focus();
    setIsListOpen(false);
  };

  const listProps = {
    activeIndex,
    onNavKeyDown: handleStepKeys,
    activeStepRef: activeStep,
    modifications,
  };
  const isGrouped = hasGroups(steps);
  // Each group picks its steps from the flat list. An entry without steps has its name on the step
  // itself, so its heading is the word for a group and its position, such as "Group #2". The group
  // of the shown step can't be folded.
  const lists = isGrouped ? (
    steps.map((entry, position) => (
      <WizardGroup
        key={entry.id}
        {...listProps}
        name={entry.steps ? entry.name : `${localize('core.group')} ${NUMBER_SIGN}${position + 1}`}
        steps={plainSteps.filter((step) => step.groupId === entry.id)}
        canCollapse={entry.id !== wizard.activeGroupId}
        isExpanded={wizard.expandedGroups[entry.id] ?? false}
        onChangeExpanded={(isExpanded) => wizard.expandGroup(entry.id, isExpanded)}
        onStepClick={navigate}
      />
    ))
  ) : (
    <WizardList {...listProps} steps={plainSteps} onClick={navigate} />
  );

  const content = listChildren(children);
  // The panel stands beside the main area, so it is taken out of the content below. Otherwise it
  // would appear twice.
  const rightPanel = findSlot(children, WizardRightPanel);
  // Two hooks are called among these arguments. Neither may get a condition in front of it, as
  // hooks must run at every rendering.
  const className = classNames(
    'c-wizard',
    isAside && 'm-aside',
    useContext(InsidePopupBodyContext) && 'm-modal',
    isGrouped && 'm-grouped',
    isProgressBarEnabled && 'm-has-progress-bar',
    rightPanel !== undefined && 'm-has-right-panel',
    WIZARD_BREAKPOINT_MODIFIERS[width],
    useBackgroundModifiers(),
  );
  return (
    <div className={className}>
      <AutoSizer isHeightDisabled DEPRECATED_isMakeParentRelative onResize={measure} />
      <div className="c-wizard__sidebar">
        {isProgressBarEnabled && (
          <div className="c-wizard__progress-bar">
            <ProgressBar {...buildProgressBarProps(plainSteps, progressBarDetails)} />
          </div>
        )}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the controls in it. */}
        <div className="c-wizard__nav" onKeyDown={handleArrows}>
          <WizardNavigation
            title={plainSteps[activeIndex]?.name ?? ''}
            isExpanded={isListOpen}
            isNavigationActive={!isListOpen}
            setTitleRef={title}
            onOpen={() => setIsListOpen(true)}
            onClose={() => setIsListOpen(false)}
            onPrevClick={prevStep}
            onNextClick={nextStep}
            isPrevEnabled={hasPrevReachableStep(plainSteps, activeIndex)}
            isNextEnabled={hasNextReachableStep(plainSteps, activeIndex)}
            isNarrow={width === 'SMALL_MOBILE' || width === 'MOBILE'}
          >
            {lists}
          </WizardNavigation>
        </div>
      </div>
      {content.length > 0 && (
        <div ref={setContentRef} className="c-wizard__main">
          <WizardKeysContext value={handleArrows}>
            {content.filter((child) => !isSlot(child, WizardRightPanel))}
          </WizardKeysContext>
        </div>
      )}
      {rightPanel}
    </div>
  );
}
