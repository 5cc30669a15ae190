/** The furnaces whose control boards lie on the bench. Servers know them by their serial numbers. */
export const furnaces = {
  twoStage: { model: '73QZK-A040-10L1A', serial: '4023A71862' },
  sameRecipe: { model: '73QZK-A040-10L1B', serial: '4123A20577' },
  quietTwoStage: { model: '73QZK-B060-14L1A', serial: '4023B16630' },
  manyFaults: { model: '73QZK-B060-12L3A', serial: '3923A07741' },
  wrongSettings: { model: '74JQW6A040-10N1A', serial: '3823C09023' },
  lowNox: { model: '75XJV-A040-10N1A', serial: '0524A20319' },
  modulating: { model: '77ZQX-A060-10N1A', serial: '1224A37442' },
  twoStageDeluxe: { model: '476KZQ040A10N1A', serial: '1324A38101' },
  lowNoxDeluxe: { model: '78WJK-B040-14N1A', serial: '1424B39256' },
};
