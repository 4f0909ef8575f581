import { WizardComponent, type WizardProps } from './WizardComponent';
import {
  WizardContent,
  WizardFooter,
  WizardHeader,
  WizardRightPanel,
  WizardSmallSubtitle,
  WizardSubtitle,
} from './wizardSlots';
import { flattenLinearSteps, flattenSteps } from './wizardStepRules';

/** A wizard in which `isNavigationAllowed` says which steps can be opened before they are completed. */
export const Wizard = (props: WizardProps) => (
  <WizardComponent
    {...props}
    plainSteps={flattenSteps(props) ?? []}
    modifications={{ hasStepConnection: false }}
  />
);
Wizard.Header = WizardHeader;
Wizard.Subtitle = WizardSubtitle;
Wizard.SmallSubtitle = WizardSmallSubtitle;
Wizard.Footer = WizardFooter;
Wizard.Content = WizardContent;
Wizard.RightPanel = WizardRightPanel;

/** A wizard whose steps can be opened only in order. It can contain `Wizard.Header` and the like, too. */
export const LinearWizard = (props: WizardProps) => (
  <WizardComponent
    {...props}
    plainSteps={flattenLinearSteps(props)}
    modifications={{ hasStepConnection: true }}
  />
);
