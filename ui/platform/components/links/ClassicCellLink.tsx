import { ClassicLink, isBareScriptAddress } from './ClassicLink';

interface ClassicCellLinkProps {
  label?: string;
  uri?: string;
  /** A script of the classic host. */
  onclick?: string;
  iconClass?: string;
  tooltip?: string;
  linkClass?: string;
}

/** What stands in a table's cell for a page of the classic host, for a script there, or for both. */
export function ClassicCellLink({ label, uri, onclick, ...look }: ClassicCellLinkProps) {
  if (!label || !onclick || !uri || isBareScriptAddress(uri)) {
    return (
      <ClassicLink {...look} type="box" uri={uri} onclick={onclick} isSavePageStateBeforeNavigate>
        {label}
      </ClassicLink>
    );
  }
  const { iconClass, tooltip } = look;
  return (
    <>
      {iconClass && (
        <ClassicLink
          onclick={onclick}
          iconClass={iconClass}
          // Nothing else names the icon.
          tooltip={tooltip || label}
          isSavePageStateBeforeNavigate
        />
      )}
      <span className="link-with-label">
        <ClassicLink uri={uri} isSavePageStateBeforeNavigate>
          {label}
        </ClassicLink>
      </span>
    </>
  );
}
