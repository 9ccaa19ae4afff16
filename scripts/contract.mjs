// Placeholder for the contract check; see the next commit.
