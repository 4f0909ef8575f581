import type { ComponentType } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { SimpleLink } from '../../components/links/SimpleLink';
import type { ActionNode } from '../../forms/pageModel';
import { FieldLayout } from '../frame/FieldLayout';

export interface ActionProps {
  actionModel: ActionNode;
  /** Called when the user runs the action, with its name and value. */
  onAction?: (name?: string, value?: unknown) => void;
}

interface ActionSettings {
  component?: ComponentType<ActionProps>;
  isSimpleLink?: boolean;
  title?: string;
  classNames?: string;
  /** The text above the action's button. */
  caption?: string;
}

const readSettings = ({ _display }: ActionNode): ActionSettings => _display?.uiTypeProps ?? {};

/** Renders an action with the component from its settings. */
export function RenderCustomActionComp(props: ActionProps) {
  const { component: Component } = readSettings(props.actionModel);
  return (
    <FieldLayout model={props.actionModel}>{Component && <Component {...props} />}</FieldLayout>
  );
}

/** Renders an action as a button or a link. */
export function RenderDefaultActionComp({ actionModel, onAction }: ActionProps) {
  const { isSimpleLink, title, classNames, caption } = readSettings(actionModel);
  const { label, isEnabled, trackingId } = actionModel._display ?? {};
  const act = () => {
    if (isEnabled) onAction?.(actionModel.name, actionModel.value);
  };
  return (
    <FieldLayout model={actionModel}>
      {caption && <span className="label">{caption}</span>}
      {isSimpleLink ? (
        <SimpleLink classNames={classNames} title={title} isDisabled={!isEnabled} onClick={act}>
          {label}
        </SimpleLink>
      ) : (
        <StyledButton label={label} trackingId={trackingId} disabled={!isEnabled} onClick={act} />
      )}
    </FieldLayout>
  );
}
