import { Config } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { ClassicLink } from '../../components/links/ClassicLink';
import { createRouteHandler } from '../../components/links/LabelLink';
import { SimpleLink } from '../../components/links/SimpleLink';
import { classicHost } from '../../core/navigation/classicHost';
import { Device } from '../../core/shell/Device';
import type { FieldDisplay } from '../../forms/pageModel';

/** The label as a link, where the field has one: to a screen of the older site, or to one of the client. */
export function drawLabelLink({
  label,
  classicLink,
  labelLinkNavigator,
  systemSettingLink,
}: FieldDisplay = {}): ReactNode {
  if (Config.isBlendedUX && classicLink) {
    return (
      <ClassicLink uri={getClassicAddress(classicLink)} linkClass="c-link" isTruncated>
        {label}
      </ClassicLink>
    );
  }
  const hasScreen = typeof systemSettingLink === 'string';
  if (typeof labelLinkNavigator !== 'function' && !hasScreen) return undefined;
  // Phones have no such screens.
  if (Device.hybrid && systemSettingLink) return label;
  const open = labelLinkNavigator ?? createRouteHandler(systemSettingLink);
  return (
    <SimpleLink href={`#${systemSettingLink ?? ''}`} isTruncated onClick={() => open?.()}>
      {label}
    </SimpleLink>
  );
}

function getClassicAddress(link: NonNullable<FieldDisplay['classicLink']>) {
  if (typeof link === 'function') return link();
  return classicHost.getUiControlLink(typeof link === 'string' ? { impl: link } : link);
}
