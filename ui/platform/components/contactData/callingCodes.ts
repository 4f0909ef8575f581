/*
 * Turns a compact table of calling codes into the options of the code field. Each entry becomes
 * one option, even if several countries share the code, so the code can serve as the option's
 * unique value. Country names are looked up when the list is requested, and the sorting follows
 * them.
 */
import { compareTexts } from '../../core/text/compareTexts';
import { getCountryName } from '../../services/address/countries';

/** Each calling code with the countries that share it, of which the largest country is first. */
const CODES = `
  1:USA,CAN 7:RUS,KAZ 20:EGY 27:ZAF 30:GRC 31:NLD 32:BEL 33:FRA 34:ESP 36:HUN 39:ITA,VAT 40:ROU 41:CHE
  43:AUT 44:GBR 45:DNK 46:SWE 47:NOR 48:POL 49:DEU 51:PER 52:MEX 53:CUB 54:ARG 55:BRA 56:CHL 57:COL
  58:VEN 60:MYS 61:AUS 62:IDN 63:PHL 64:NZL 65:SGP 66:THA 81:JPN 82:KOR 84:VNM 86:CHN 90:TUR 91:IND
  92:PAK 93:AFG 94:LKA 95:MMR 98:IRN 211:SSD 212:MAR,ESH 213:DZA 216:TUN 218:LBY 220:GMB 221:SEN
  222:MRT 223:MLI 224:GIN 225:CIV 226:BFA 227:NER 228:TGO 229:BEN 230:MUS 231:LBR 232:SLE 233:GHA
  234:NGA 235:TCD 236:CAF 237:CMR 238:CPV 239:STP 240:GNQ 241:GAB 242:COG 243:COD 244:AGO 245:GNB
  246:IOT 248:SYC 249:SDN 250:RWA 251:ETH 252:SOM 253:DJI 254:KEN 255:TZA 256:UGA 257:BDI 258:MOZ
  260:ZMB 261:MDG 262:REU,MYT 263:ZWE 264:NAM 265:MWI 266:LSO 267:BWA 268:SWZ 269:COM 290:SHN 291:ERI
  297:ABW 298:FRO 299:GRL 350:GIB 351:PRT 352:LUX 353:IRL 354:ISL 355:ALB 356:MLT 357:CYP 358:FIN,ALA
  359:BGR 370:LTU 371:LVA 372:EST 373:MDA 374:ARM 375:BLR 376:AND 377:MCO 378:SMR 380:UKR 381:SRB
  382:MNE 383:XKX 385:HRV 386:SVN 387:BIH 389:MKD 420:CZE 421:SVK 423:LIE 500:FLK 501:BLZ 502:GTM
  503:SLV 504:HND 505:NIC 506:CRI 507:PAN 508:SPM 509:HTI 590:GLP 591:BOL 592:GUY 593:ECU 594:GUF
  595:PRY 596:MTQ 597:SUR 598:URY 599:CUW,BES 670:TLS 672:NFK 673:BRN 674:NRU 675:PNG 676:TON 677:SLB
  678:VUT 679:FJI 680:PLW 681:WLF 682:COK 683:NIU 685:WSM 686:KIR 687:NCL 688:TUV 689:PYF 690:TKL
  691:FSM 692:MHL 850:PRK 852:HKG 853:MAC 855:KHM 856:LAO 880:BGD 886:TWN 960:MDV 961:LBN 962:JOR
  963:SYR 964:IRQ 965:KWT 966:SAU 967:YEM 968:OMN 970:PSE 971:ARE 972:ISR 973:BHR 974:QAT 975:BTN
  976:MNG 977:NPL 992:TJK 993:TKM 994:AZE 995:GEO 996:KGZ 998:UZB`;

export interface CallingCode {
  /** The calling code as a number: 49 for +49. */
  id: number;
  /**
   * Begins with the names, so that sorting by this text sorts by the first country of each code.
   */
  display_name: string;
}

/** All calling codes, sorted by the names of their countries in the page's language. */
export function listCallingCodes(): CallingCode[] {
  // The table starts with a line break. Without `trim`, splitting would yield an empty first
  // entry, whose id would be 0, the value that stands for no code.
  return CODES.trim()
    .split(/\s+/)
    .map((entry) => {
      const [code = '', countries = ''] = entry.split(':');
      // '1:USA,CAN' becomes id 1 with 'United States, Canada +1' in English. Canada is therefore
      // listed under its larger neighbour, not under C.
      const names = countries.split(',').map(getCountryName).join(', ');
      return { id: Number(code), display_name: `${names} +${code}` };
    })
    .sort((a, b) => compareTexts(a.display_name, b.display_name));
}
