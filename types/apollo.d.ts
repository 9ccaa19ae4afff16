import "@apollo/client";

declare module "@apollo/client" {
  namespace ApolloClient {
    // What the app's two clients do by default, so that their results have the right types.
    namespace DeclareDefaultOptions {
      interface WatchQuery {
        errorPolicy: "ignore" | "none";
      }
      interface Query {
        errorPolicy: "ignore" | "none";
      }
    }
  }
}
