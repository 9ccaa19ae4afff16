/*
 * Lets somebody pick a country from the list of the identity check and hands the choice to the
 * callback that came with the route.
 */
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { CountryPicker } from "../screens/countries/CountryPicker";
import { type OfacCountry, ofacCountriesList } from "./ofacCountriesList";

type OfacCountryChoice = {
  onSelectedCountry(country: OfacCountry): void;
  selectedCountry?: OfacCountry;
  /**
   * Leaves out the entry whose id is "US". Without it the list stays whole.
   */
  removeUSA?: boolean;
};

/** The country that issued a passport. */
export function OfacCountrySelector({ onSelectedCountry, selectedCountry, removeUSA = false }: OfacCountryChoice) {
  const { goBack } = useCoreNavigation();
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
