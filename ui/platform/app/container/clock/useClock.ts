import { useEffect, useState } from 'react';
import {
  CostCenterMruService,
  type RecentCostCenters,
} from '../../../core/device/CostCenterMruService';
import { ImageCacheService } from '../../../core/device/ImageCacheService';
import type { EinRecord, PunchButton } from '../../../core/user/PunchConfig';
import type { UserConfig } from '../../../core/user/UserConfig';
import { type Attendance, isReadable, type OfflinePunch, userPunches } from '../punches/ClockUtils';
import { OfflinePunchService } from '../punches/OfflinePunchService';

export interface ClockRecords {
  punches: OfflinePunch[];
  /** The employer that the user punches for. */
  ein: EinRecord;
  attendance?: Attendance;
  companyLogo?: string;
  userPicture?: string;
  /** The recently used cost centers of all employers. */
  recentCostCenters: RecentCostCenters[];
}

/** Reads what the phone has stored for the clock. The records are `undefined` until they are loaded. */
export function useClock(userConfig: UserConfig) {
  const [records, setRecords] = useState<ClockRecords>();
  const userId = userConfig.user?.userId ?? '';
  useEffect(() => {
    let isCurrent = true;
    readRecords(userId, userConfig.user?.ein).then((read) => {
      if (isCurrent) setRecords(read);
    });
    return () => {
      isCurrent = false;
    };
  }, [userConfig, userId]);

  const change = (getChanges: (current: ClockRecords) => Partial<ClockRecords>) =>
    setRecords((current) => current && { ...current, ...getChanges(current) });

  return {
    records,
    async savePunch(button: PunchButton, fields?: Partial<OfflinePunch>) {
      const punch = await OfflinePunchService.savePunch(button, fields);
      change(({ punches }) => ({ punches: [...punches, punch] }));
      return punch;
    },
    async chooseEin(id: string) {
      const ein = await OfflinePunchService.setUserCurrentEIN(id);
      const recentCostCenters = await readRecentCostCenters(userId);
      if (ein) change(() => ({ ein, recentCostCenters }));
    },
  };
}

/** Reads the punch clock's stored records. Unreadable ones count as empty, so the user can still punch. */
async function readRecords(userId: string | number, ownEin?: EinRecord | null) {
  const [punches, ein, attendance, companyLogo, userPicture, recentCostCenters] = await Promise.all(
    [
      orNothing(OfflinePunchService.getUserPunches()),
      orNothing(OfflinePunchService.getUserCurrentEIN()),
      orNothing(OfflinePunchService.getUserAttendance()),
      orNothing(ImageCacheService.getCompanyLogo(userId)),
      orNothing(ImageCacheService.getUserPic(userId)),
      readRecentCostCenters(userId),
    ],
  );
  return {
    punches: userPunches(punches).filter(isReadable),
    ein: ein ?? ownEin ?? {},
    attendance,
    companyLogo,
    userPicture,
    recentCostCenters,
  };
}

async function readRecentCostCenters(userId: string | number) {
  const stored = await orNothing(CostCenterMruService.getCostCentersMru(userId));
  return Array.isArray(stored) ? stored : [];
}

async function orNothing<T>(reading: Promise<T | null | undefined>) {
  try {
    return (await reading) ?? undefined;
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
