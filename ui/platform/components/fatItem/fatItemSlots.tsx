/*
 * Renders the parts that a list item is composed of. Title and body put the ids from
 * FatItemContext on their elements, and the check box points to both, so these parts need the same
 * item around them. Other parts wrap a shared component in an element with a class of the item,
 * and the content also sorts its children.
 */
import { type ComponentProps, type ReactNode, useContext } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { listChildren } from '../../core/react/listChildren';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { MetaData } from '../display/MetaData';
import { StyledIcon } from '../display/StyledIcon';
import { Tag } from '../display/Tag';
import { type OneColumnItemRecord, OneColumnLayout } from '../landing/OneColumnLayout';
import { SimpleLink } from '../links/SimpleLink';
import { UserPicture, type UserPictureProps } from '../people/UserPicture';
import { CheckBox, type CheckBoxProps } from '../selection/CheckBox';
import { FatItemAccordion } from './FatItemAccordion';
import { FatItemContext } from './FatItemContext';

type FatItemCheckBoxProps = Pick<
  CheckBoxProps,
  'checked' | 'required' | 'disabled' | 'readOnly' | 'name' | 'modifiers' | 'onChange'
>;

/**
 * The label is set after the other props and reads the title before the body, as in Hours since
 * Monday.
 */
export function FatItemCheckBox(props: FatItemCheckBoxProps) {
  const { titleId, bodyId } = useContext(FatItemContext);
  return (
    <div className="c-fat-item__checkbox">
      <CheckBox {...props} labelledBy={`${titleId} ${bodyId}`} />
    </div>
  );
}

interface FatItemAvatarProps extends Pick<UserPictureProps, 'size' | 'abbr' | 'accountId'> {
  /**
   * The address of the picture, not of a link as in the title.
   */
  href?: string;
  firstName?: string;
  lastName?: string;
}

/**
 * Translates the props into the names that UserPicture takes. The avatar has the same class as the
 * icon, and an item may contain only one of the two.
 */
export const FatItemAvatar = ({
  href,
  size = 'large',
  firstName,
  lastName,
  abbr,
  accountId,
}: FatItemAvatarProps) => (
  <div className="c-fat-item__icon">
    <UserPicture
      photo_href={href}
      first_name={firstName}
      last_name={lastName}
      size={size}
      abbr={abbr}
      accountId={accountId}
    />
  </div>
);

export const FatItemIcon = (props: ComponentProps<typeof StyledIcon>) => (
  <div className="c-fat-item__icon">
    <StyledIcon {...props} />
  </div>
);

/** Buttons and details are rendered last, wherever they stand among the children. */
export function FatItemContent({ children }: { children?: ReactNode }) {
  const slots = listChildren(children);
  // Text and null have no type and so stay among the parts that come first.
  const getType = (slot: ReactNode) =>
    typeof slot === 'object' && slot && 'type' in slot ? slot.type : undefined;
  // The order here is the order on the page: given actions, title and accordion, the title comes
  // first, then the actions, then the accordion.
  const last: unknown[] = [FatItemActionButtons, FatItemAccordion];
  return (
    <div className="c-fat-item__content">
      <div className="c-fat-item__content-wrapper">
        {slots.filter((slot) => !last.includes(getType(slot)))}
      </div>
      {last.flatMap((type) => slots.filter((slot) => getType(slot) === type))}
    </div>
  );
}

interface FatItemTitleProps {
  title?: ReactNode;
  level?: 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6';
  href?: string;
}

/**
 * The level is renamed to Heading, since JSX takes a tag in lower case for an HTML element and not
 * for a variable.
 */
export function FatItemTitle({ title, level: Heading = 'h3', href }: FatItemTitleProps) {
  const { titleId } = useContext(FatItemContext);
  return (
    <Heading id={titleId} className="c-fat-item__title">
      {href ? (
        <SimpleLink href={href} classNames="c-fat-item__title-link">
          {title}
        </SimpleLink>
      ) : (
        title
      )}
    </Heading>
  );
}

export function FatItemBody({ children }: { children?: ReactNode }) {
  const { bodyId } = useContext(FatItemContext);
  return (
    <div id={bodyId} className="c-fat-item__body">
      {children}
    </div>
  );
}

export const FatItemNameValuePairs = ({
  pairs = [],
}: {
  pairs?: readonly OneColumnItemRecord[];
}) => <OneColumnLayout values={pairs} />;

// The same function as MetaData, so a check for MetaData finds what is written as
// FatItem.Body.Metadata.
FatItemBody.Metadata = MetaData;
FatItemBody.NameValuePairs = FatItemNameValuePairs;

export const FatItemTag = (props: ComponentProps<typeof Tag>) => (
  <div className="c-fat-item__tag">
    <Tag {...props} />
  </div>
);

/** "m-visible-on-select" hides a button until the mouse or the focus is in its item. */
const actionValidator = new ModifiersValidator({ 'm-visible-on-select': true });

/**
 * The icon name makes the key, so the actions of an item need different icons.
 */
export const FatItemActionButtons = ({
  actions = [],
}: {
  actions?: readonly IconButtonProps[];
}) => (
  <div className="c-fat-item__actions">
    {actions.map((action) => (
      <div
        key={`fat-item-action-${String(action.iconName)}`}
        className={classNames(
          actionValidator.getModifiers(action.modifiers),
          'c-fat-item-action-button',
        )}
      >
        <IconButton {...action} />
      </div>
    ))}
  </div>
);
