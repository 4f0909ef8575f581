import { type ComponentProps, lazy, Suspense } from 'react';
import { Icon } from '../../icons/Icon';
import type { InputIconWithTooltip } from '../../popovers/tooltips/InputIconWithTooltip';
import { MESSAGE_ICONS } from '../../popovers/tooltips/tooltipConstants';

type StatusIconProps = ComponentProps<typeof InputIconWithTooltip>;

const BareIcon = ({ messagesType }: Pick<StatusIconProps, 'messagesType'>) => (
  <Icon icon={MESSAGE_ICONS[messagesType]} />
);

/** The first screens have fields too, but hardly ever a message to open. */
const IconWithTooltip = lazy(() =>
  import('../../popovers/tooltips/InputIconWithTooltip').then(
    (module) => ({ default: module.InputIconWithTooltip }),
    // Without its tooltip the mark is still worth more than a page that failed.
    () => ({ default: BareIcon as typeof InputIconWithTooltip }),
  ),
);

/** The mark of a field with errors or warnings, which tells what they are. */
export const StatusIcon = (props: StatusIconProps) =>
  props.messages?.length ? (
    <Suspense fallback={<BareIcon messagesType={props.messagesType} />}>
      <IconWithTooltip {...props} />
    </Suspense>
  ) : (
    <BareIcon messagesType={props.messagesType} />
  );
