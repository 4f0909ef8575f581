export interface AddressOption {
  value: string;
  label: string;
}

/** The states of each country, with their codes and the names that are common there. */
const STATES = {
  USA: `AL Alabama, AK Alaska, AS American Samoa, AZ Arizona, AR Arkansas, AA Armed Forces Americas,
    AE Armed Forces Europe, AP Armed Forces Pacific, CA California, CO Colorado, CT Connecticut,
    DE Delaware, DC District of Columbia, FL Florida, GA Georgia, GU Guam, HI Hawaii, ID Idaho,
    IL Illinois, IN Indiana, IA Iowa, KS Kansas, KY Kentucky, LA Louisiana, ME Maine, MD Maryland,
    MA Massachusetts, MI Michigan, MN Minnesota, MS Mississippi, MO Missouri, MT Montana, NE Nebraska,
    NV Nevada, NH New Hampshire, NJ New Jersey, NM New Mexico, NY New York, NC North Carolina,
    ND North Dakota, MP Northern Mariana Islands, OH Ohio, OK Oklahoma, OR Oregon, PA Pennsylvania,
    PR Puerto Rico, RI Rhode Island, SC South Carolina, SD South Dakota, TN Tennessee, TX Texas,
    VI U.S. Virgin Islands, UT Utah, VT Vermont, VA Virginia, WA Washington, WV West Virginia,
    WI Wisconsin, WY Wyoming`,
  CAN: `AB Alberta, BC British Columbia, MB Manitoba, NB New Brunswick, NL Newfoundland and Labrador,
    NT Northwest Territories, NS Nova Scotia, NU Nunavut, ON Ontario, PE Prince Edward Island,
    QC Quebec, SK Saskatchewan, YT Yukon`,
  FRA: `ARA Auvergne-Rhône-Alpes, BFC Bourgogne-Franche-Comté, BRE Bretagne, CVL Centre-Val de Loire,
    20R Corse, GES Grand Est, 971 Guadeloupe, 973 Guyane, HDF Hauts-de-France, IDF Île-de-France,
    974 La Réunion, 972 Martinique, 976 Mayotte, NOR Normandie, NAQ Nouvelle-Aquitaine, OCC Occitanie,
    PDL Pays de la Loire, PAC Provence-Alpes-Côte d’Azur`,
  DEU: `BW Baden-Württemberg, BY Bayern, BE Berlin, BB Brandenburg, HB Bremen, HH Hamburg, HE Hessen,
    MV Mecklenburg-Vorpommern, NI Niedersachsen, NW Nordrhein-Westfalen, RP Rheinland-Pfalz,
    SL Saarland, SN Sachsen, ST Sachsen-Anhalt, SH Schleswig-Holstein, TH Thüringen`,
  NLD: `DR Drenthe, FL Flevoland, FR Fryslân, GE Gelderland, GR Groningen, LI Limburg,
    NB Noord-Brabant, NH Noord-Holland, OV Overijssel, UT Utrecht, ZE Zeeland, ZH Zuid-Holland`,
  AUS: `ACT Australian Capital Territory, NSW New South Wales, NT Northern Territory, QLD Queensland,
    SA South Australia, TAS Tasmania, VIC Victoria, WA Western Australia`,
  IND: `AN Andaman and Nicobar Islands, AP Andhra Pradesh, AR Arunachal Pradesh, AS Assam, BR Bihar,
    CH Chandigarh, CG Chhattisgarh, DH Dadra and Nagar Haveli and Daman and Diu, DL Delhi, GA Goa,
    GJ Gujarat, HR Haryana, HP Himachal Pradesh, JK Jammu and Kashmir, JH Jharkhand, KA Karnataka,
    KL Kerala, LA Ladakh, LD Lakshadweep, MP Madhya Pradesh, MH Maharashtra, MN Manipur, ML Meghalaya,
    MZ Mizoram, NL Nagaland, OD Odisha, PY Puducherry, PB Punjab, RJ Rajasthan, SK Sikkim,
    TN Tamil Nadu, TS Telangana, TR Tripura, UP Uttar Pradesh, UK Uttarakhand, WB West Bengal`,
};

/** Counties have no codes. The list includes former counties, since people still use them in addresses. */
const BRITISH_COUNTIES = `Aberdeenshire, Angus, Argyll, Ayrshire, Banffshire, Bedfordshire, Berkshire,
  Berwickshire, Bristol, Buckinghamshire, Caithness, Cambridgeshire, Cheshire, City of London,
  Clackmannanshire, Clwyd, Cornwall, County Antrim, County Armagh, County Down, County Durham,
  County Fermanagh, County Londonderry, County Tyrone, Cumbria, Derbyshire, Devon, Dorset,
  Dumfriesshire, Dunbartonshire, Dyfed, East Lothian, East Riding of Yorkshire, East Sussex, Essex,
  Fife, Gloucestershire, Greater London, Greater Manchester, Gwent, Gwynedd, Hampshire, Herefordshire,
  Hertfordshire, Inverness-shire, Isle of Wight, Kent, Kincardineshire, Kinross-shire,
  Kirkcudbrightshire, Lanarkshire, Lancashire, Leicestershire, Lincolnshire, Merseyside,
  Mid Glamorgan, Midlothian, Moray, Nairnshire, Norfolk, North Yorkshire, Northamptonshire,
  Northumberland, Nottinghamshire, Orkney, Oxfordshire, Peeblesshire, Perthshire, Powys,
  Renfrewshire, Ross-shire, Roxburghshire, Rutland, Selkirkshire, Shetland, Shropshire, Somerset,
  South Glamorgan, South Yorkshire, Staffordshire, Stirlingshire, Suffolk, Surrey, Sutherland,
  Tyne and Wear, Warwickshire, West Glamorgan, West Lothian, West Midlands, West Sussex,
  West Yorkshire, Western Isles, Wigtownshire, Wiltshire, Worcestershire`;

const known = new Map<string, AddressOption[]>();

/** The states, provinces or counties of a country, by name; none where addresses don't need them. */
export function listStates(country: string) {
  const states = known.get(country) ?? readStates(country);
  known.set(country, states);
  return states;
}

function readStates(country: string): AddressOption[] {
  if (country === 'GBR')
    return split(BRITISH_COUNTIES).map((name) => ({ value: name, label: name }));
  if (!Object.hasOwn(STATES, country)) return [];
  return split(STATES[country as keyof typeof STATES]).map((state) => {
    const [value = ''] = state.split(' ', 1);
    return { value, label: state.slice(value.length + 1) };
  });
}

const split = (list: string) => list.split(/,\s+/);
