import type { ComponentType, SVGProps } from 'react';
import { Airplane } from './Airplane';
import { Bell } from './Bell';
import { BodySensor } from './BodySensor';
import { Calculator } from './Calculator';
import { Calendar } from './Calendar';
import { Camera } from './Camera';
import { Certificate } from './Certificate';
import { ChatBubble } from './ChatBubble';
import { Clock } from './Clock';
import { Contact } from './Contact';
import { Document } from './Document';
import { Empty } from './Empty';
import { Envelope } from './Envelope';
import { FaceId } from './FaceId';
import { FemaleProfile } from './FemaleProfile';
import { Fingerprint } from './Fingerprint';
import { Form } from './Form';
import { Gears } from './Gears';
import { Gift } from './Gift';
import { Graph } from './Graph';
import type { IllustrationName } from './illustrationNames';
import { Location } from './Location';
import { MagnifyingGlass } from './MagnifyingGlass';
import { MaleProfile } from './MaleProfile';
import { Microphone } from './Microphone';
import { Money } from './Money';
import { News } from './News';
import { Notes } from './Notes';
import { OrgChart } from './OrgChart';
import { Payment } from './Payment';
import { Pencil } from './Pencil';
import { Phone } from './Phone';
import { PhoneText } from './PhoneText';
import { PieChart } from './PieChart';
import { Polaroid } from './Polaroid';
import { PunchClock } from './PunchClock';
import { Server } from './Server';
import { SpreadSheet } from './SpreadSheet';
import { SpreadSheetClock } from './SpreadSheetClock';
import { StatusSuccess } from './StatusSuccess';
import { Target } from './Target';
import { Team } from './Team';
import { ToDo } from './ToDo';

/** The illustrations by name. Their code loads separately, with the first illustration in the page. */
export const drawings: Record<IllustrationName, ComponentType<SVGProps<SVGSVGElement>>> = {
  airplane: Airplane,
  bell: Bell,
  bodysensor: BodySensor,
  calculator: Calculator,
  calendar: Calendar,
  camera: Camera,
  certificate: Certificate,
  'chat-bubble': ChatBubble,
  clock: Clock,
  contact: Contact,
  document: Document,
  empty: Empty,
  envelope: Envelope,
  'face-id': FaceId,
  'female-profile': FemaleProfile,
  fingerprint: Fingerprint,
  form: Form,
  gears: Gears,
  gift: Gift,
  graph: Graph,
  location: Location,
  'magnifying-glass': MagnifyingGlass,
  'male-profile': MaleProfile,
  microphone: Microphone,
  money: Money,
  news: News,
  notes: Notes,
  'org-chart': OrgChart,
  payment: Payment,
  pencil: Pencil,
  phone: Phone,
  'phone-text': PhoneText,
  'pie-chart': PieChart,
  polaroid: Polaroid,
  'punch-clock': PunchClock,
  server: Server,
  'spread-sheet': SpreadSheet,
  'spread-sheet-clock': SpreadSheetClock,
  'status-success': StatusSuccess,
  target: Target,
  team: Team,
  'to-do': ToDo,
};
