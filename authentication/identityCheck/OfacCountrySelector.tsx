import { CountryPicker } from "../screens/countries/CountryPicker";
import { ofacCountriesList } from "./ofacCountriesList";
import { type OfacCountryChoice, useSecurityNavigation } from "./useSecurityNavigation";

/** The country that issued a passport. */
export function OfacCountrySelector({ onSelectedCountry, selectedCountry, removeUSA = false }: OfacCountryChoice) {
  const { goBack } = useSecurityNavigation();
  return (
    <CountryPicker
      title="Country"
      countries={ofacCountriesList.filter(({ id }) => !removeUSA || id !== "US")}
      selectedId={selectedCountry?.id}
      onSelect={onSelectedCountry}
      goBack={goBack}
    />
  );
}
