import {
  type ComponentProps,
  type ElementType,
  type ReactNode,
  type RefObject,
  useMemo,
} from 'react';
import { onDemand } from '../../../core/react/onDemand';
import { wrapper } from '../../../core/react/wrapper';
import { IconButton } from '../../buttons/IconButton';
import { Icon } from '../../icons/Icon';
import type { InputIconWithTooltip } from '../../popovers/tooltips/InputIconWithTooltip';
import { MESSAGE_ICONS, TOOLTIP_MESSAGES_TYPE } from '../../popovers/tooltips/tooltipConstants';
import { BaseInputIconItem } from './BaseInputIconItem';
import { CustomIconBuilder, ICON_TYPE, type IconItem } from './iconBuilders';

type StatusIconProps = ComponentProps<typeof InputIconWithTooltip>;

const BareIcon = ({ messagesType }: Pick<StatusIconProps, 'messagesType'>) => (
  <Icon icon={MESSAGE_ICONS[messagesType]} />
);

/** The first screens have fields too, but hardly ever a message to open. */
const IconWithTooltip = onDemand<StatusIconProps>(
  async () => (await import('../../popovers/tooltips/InputIconWithTooltip')).InputIconWithTooltip,
  // Without its tooltip the mark is still worth more than none.
  BareIcon,
);

/** The mark of a field with errors or warnings, which tells what they are. */
const StatusIcon = (props: StatusIconProps) =>
  props.messages?.length ? (
    <IconWithTooltip {...props} />
  ) : (
    <BareIcon messagesType={props.messagesType} />
  );

/** Lays fixed props over those that a component gets. */
export const withParams = <Params extends object>(params: Params) =>
  wrapper('withParams', () => params);

const ErrorIcon = withParams({ messagesType: TOOLTIP_MESSAGES_TYPE.ERROR })(StatusIcon);
const WarningIcon = withParams({ messagesType: TOOLTIP_MESSAGES_TYPE.WARNING })(StatusIcon);

export class ErrorIconBuilder extends CustomIconBuilder {
  constructor() {
    super();
    this.setType(ICON_TYPE.ERROR_ICON).setComponent(ErrorIcon);
  }
}

export class WarningIconBuilder extends CustomIconBuilder {
  constructor() {
    super();
    this.setType(ICON_TYPE.WARNING_ICON).setComponent(WarningIcon);
  }
}

interface Surroundings {
  /** The name of the input. */
  name?: string;
  isReadOnly?: boolean;
  isLeft?: boolean;
}

const NONE: readonly IconItem[] = [];

/** Draws the icons of one side. */
export function useIconItems(
  items: readonly IconItem[] = NONE,
  { name, isReadOnly, isLeft }: Surroundings,
): ReactNode[] {
  return useMemo(
    () =>
      items
        .filter((item) => isDrawn(item, isReadOnly))
        .map((item) => (
          <DrawnItem key={item.id} {...item} name={name} isReadOnly={isReadOnly} isLeft={isLeft} />
        )),
    [items, name, isReadOnly, isLeft],
  );
}

interface Status {
  /** Missing when there is nothing of its kind; an empty list draws the bare icon. */
  errors?: readonly ReactNode[];
  warnings?: readonly ReactNode[];
  inputRef: RefObject<Element | null>;
}

/** Draws the marks of errors and warnings, and after them the icons of one side. */
export function useStatusIconItems(
  items: readonly IconItem[] = NONE,
  { errors, warnings, inputRef }: Status,
  surroundings: Surroundings,
) {
  const errorItem = useMemo(
    () => buildStatusItem(new ErrorIconBuilder(), ICON_TYPE.ERROR_ICON, errors, inputRef),
    [errors, inputRef],
  );
  const warningItem = useMemo(
    () => buildStatusItem(new WarningIconBuilder(), ICON_TYPE.WARNING_ICON, warnings, inputRef),
    [warnings, inputRef],
  );
  const all = useMemo(() => [errorItem, warningItem, ...items], [errorItem, warningItem, items]);
  return useIconItems(all, surroundings);
}

function buildStatusItem(
  builder: ErrorIconBuilder | WarningIconBuilder,
  id: string,
  messages: readonly ReactNode[] | undefined,
  inputRef: RefObject<Element | null>,
) {
  return builder
    .setId(id)
    .setCanRender(() => messages !== undefined)
    .setIsInReadonlyVisible(true)
    .setComponentProps({ isVisible: true, messages, rootToIgnoreOutsideClickRef: inputRef })
    .build();
}

function isDrawn({ canRender, isInReadonlyVisible }: IconItem, isReadOnly?: boolean) {
  return (!isReadOnly || isInReadonlyVisible) && canRender?.() !== false;
}

function DrawnItem({ name, isReadOnly, isLeft, ...item }: IconItem & Surroundings) {
  const { type, iconName, color, isInReadonlyClickable, space } = item;
  const glyph = typeof iconName === 'string' ? iconName : iconName?.iconName;
  return (
    <BaseInputIconItem
      type={type}
      color={color}
      name={name}
      isLeft={isLeft}
      isReadOnly={isReadOnly}
      isInReadonlyClickable={isInReadonlyClickable}
      space={space}
      iconName={glyph}
    >
      {drawContent(item, glyph, isReadOnly)}
    </BaseInputIconItem>
  );
}

function drawContent(item: IconItem, glyph?: string, isReadOnly?: boolean) {
  const { component, componentProps, onClick } = item;
  const handleClick = onClick && { onClick: endAfter(onClick) };
  if (component) {
    const Component: ElementType = component;
    return <Component {...handleClick} {...componentProps} />;
  }
  if (item.type !== ICON_TYPE.BUTTON) return <Icon icon={glyph} {...componentProps} />;
  return (
    <IconButton
      modifiers="m-compact"
      iconName={item.iconName}
      ariaLabel={item.ariaLabel}
      attrs={item.attrs}
      isDisabled={item.isDisabled || (isReadOnly && !item.isInReadonlyClickable)}
      trackingId={item.trackingId}
      {...handleClick}
      {...componentProps}
      {...item.buttonProps}
    />
  );
}

/** A press on an icon is none on the field. */
const endAfter =
  (onClick: NonNullable<IconItem['onClick']>): IconItem['onClick'] =>
  (event) => {
    event.stopPropagation();
    onClick(event);
  };
