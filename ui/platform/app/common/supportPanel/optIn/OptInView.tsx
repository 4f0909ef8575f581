/*
 * Renders the form in which a user picks a role, or a spinner while an answer is being sent. One
 * state object holds the offered list, the position in it and the tick, so that they change
 * together. The carousel moves the position, the radio button sets the tick, and the tick enables
 * the confirm button, which passes the shown role to `onConfirm`. The component sends nothing
 * itself; its parent does so and sets `isLoading` meanwhile.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { type ReactNode, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Carousel } from '../../../../components/display/Carousel';
import { Spinner } from '../../../../components/display/Spinner';
import { Icon } from '../../../../components/icons/Icon';
import { RadioButton } from '../../../../components/selection/RadioButton';
import { useFocusAfterWork } from '../../../../core/react/hooks/useFocusAfterWork';
import { isEmpty } from '../../../../runtime/objects/objectUtils';
import type { OptInRole } from '../../../../services/supportPanel/supportPanelRecords';
import { ProductName } from '../ProductName';
import './OptInView.css';
import './texts';

interface OptInViewProps {
  /**
   * Replaces the form with the spinner. Position and tick are kept outside the form's elements, so
   * they are still there if it comes back after a failure.
   */
  isLoading: boolean;
  /**
   * Compared by identity: a new array, even with equal roles, takes the user back to the first
   * role and clears the tick. Callers should pass the same array while the offer is the same.
   */
  roles: readonly OptInRole[];
  panelName?: string;
  onConfirm: (role: OptInRole) => void;
  onCancel: () => void;
}

/**
 * Offers roles at work, one at a time, for which the support panel shows fitting help. Users who have a role
 * can't decline: the company has changed their role, and they confirm the new one.
 */
export function OptInView({ isLoading, roles, panelName, onConfirm, onCancel }: OptInViewProps) {
  // Keeps the list for which the position is valid, so that a change of the list can be noticed
  // while rendering.
  const [choice, setChoice] = useState({ roles, position: 0, isTicked: false });
  const root = useFocusAfterWork<HTMLDivElement>(isLoading);
  // When other roles are offered, the form starts again with the first one.
  if (choice.roles !== roles) setChoice({ roles, position: 0, isTicked: false });
  // After a change of `roles`, this still holds the old choice. React drops this pass and renders
  // again with the new state before showing anything.
  const { position, isTicked } = choice;
  // Undefined if the list is empty, or if the old position lies beyond the end of a new, shorter
  // list; hence the `?.` below.
  const role = roles[position];
  const hasRole = !isEmpty(User.roles);
  // Moving to another role clears the tick, so a user can't confirm a role that was ticked before
  // but is no longer shown.
  const show = (next: number) => setChoice({ roles, position: next, isTicked: false });
  return (
    <div ref={root} className="c-opt-in">
      {isLoading ? (
        <div className="c-opt-in__loader">
          <Spinner ariaLabel={localize('core.loading')} />
        </div>
      ) : (
        <>
          <h3 className="c-opt-in__title">{localize('core.optIn.title')}</h3>
          <Section icon="icon-account-info" title={localize('core.optIn.sectionTitle')}>
            {hasRole ? (
              localize('core.automatedRoleChange.panelDescription')
            ) : (
              <>
                {localize('core.optIn.sectionDescription')}
                {panelName || <ProductName />}
                {localize('core.optIn.panel')}
              </>
            )}
          </Section>
          <Section
            icon="icon-username"
            title={localize('core.optIn.sectionQuestion')}
            content={
              <div className="c-opt-in__roles">
                <RadioButton
                  label={<span className="c-opt-in__role-name">{role?.name}</span>}
                  fullLabel={role?.name}
                  checked={isTicked}
                  onClick={() => setChoice({ ...choice, isTicked: !isTicked })}
                />
                {roles.length > 1 && (
                  <Carousel
                    title={`${position + 1} ${localize('core.of')} ${roles.length}`}
                    isPrevDisabled={position === 0}
                    isNextDisabled={position === roles.length - 1}
                    prevAriaLabel={localize('core.optIn.previousRole')}
                    nextAriaLabel={localize('core.optIn.nextRole')}
                    onPrev={() => show(position - 1)}
                    onNext={() => show(position + 1)}
                  />
                )}
              </div>
            }
          >
            {role?.description}
          </Section>
          <div className="c-opt-in__actions">
            {!hasRole && (
              <StyledButton label={localize('actions.noThanksButton')} onClick={onCancel} />
            )}
            <StyledButton
              primary
              label={localize('actions.confirm')}
              disabled={!isTicked}
              onClick={() => role && onConfirm(role)}
            />
          </div>
        </>
      )}
    </div>
  );
}

interface SectionProps {
  icon: string;
  title: string;
  /** Shown between the section's heading and its description. */
  content?: ReactNode;
  children: ReactNode;
}

/**
 * `content` stands outside the paragraph, since it may hold block elements such as the `div`
 * around the roles, which HTML doesn't allow in a `p`.
 */
const Section = ({ icon, title, content, children }: SectionProps) => (
  <section className="c-opt-in__section">
    <h4 className="c-opt-in__section-title">
      <Icon icon={icon} className="c-opt-in__section-title-icon" />
      {title}
    </h4>
    {content}
    <p className="c-opt-in__section-description">{children}</p>
  </section>
);
